import { StyleSheet, View } from 'react-native';
import { WebPage } from '#/components/layout/WebPage';
import { space } from '#/core/constants/theme';
import { withScheme } from '#/core/text/addresses';

/** Removes the site's own header from a page, with the page's own `$`. Stops at the first missing element. */
const tidyUpScript = (pullUp: number) => `setTimeout(function () {
  try {
    $('#head-wrap').remove();
    document.getElementsByClassName('content_box')[0].style.marginTop = '-${pullUp}px';
    document.getElementsByClassName('title')[1].style.display = 'none';
    document.getElementsByClassName('time-box')[0].style.display = 'none';
  } catch (error) {}
}, 100);
true;`;

interface TidiedPageProps {
  url: string | null | undefined;
  label: string;
  /** How far the page's content moves up into the place of its header. */
  pullUp: number;
  spinner?: 'small';
}

/** A page of the platform's site, filling a sheet. */
export function TidiedPage({ url, label, pullUp, spinner }: TidiedPageProps) {
  return (
    <View style={styles.area}>
      {url ? (
        <WebPage
          label={label}
          source={{ uri: withScheme(url) }}
          scriptAfterLoad={tidyUpScript(pullUp)}
          spinner={spinner}
          style={styles.page}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, marginTop: space.md },
  page: { flex: 1 },
});
