import { FlatList, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { Dialog } from '#/components/dialogs/Dialog';
import { DialogButtons } from '#/components/dialogs/DialogButtons';
import { useOwnVisibility } from '#/components/dialogs/useOwnVisibility';
import { PictureTile } from '#/components/form/rows/PictureTile';
import { CommonLightGrayColor, CommonTitleGrayColor } from '#/core/constants/colors';
import { fontSize, space } from '#/core/constants/theme';
import { ImageBrowserTool } from '#/core/media/ImageBrowserTool';
import { type UploadImageDialogProps, useScreenshotUpload } from './useScreenshotUpload';

const COLUMNS = 3;
const TILE_GAP = 14;
/** How much of the grid is rendered, in grid heights. The grid shows two rows at a time, of up to 200 pictures. */
const WINDOW_SIZE = 3;
const FIRST_ROWS = 4;
const NOTHING_TO_CONFIRM = '#FABD8D';

/** Where a seller uploads an order's screenshots, or looks at those already recorded. */
export function UploadImageDialog({ visible, cancelClick, sureClick, ...props }: UploadImageDialogProps) {
  const { shown, opening, hide } = useOwnVisibility(visible);
  // A new key for each opening: it starts from the parent's list, and drops uploads left from the last opening.
  return (
    <Opening
      key={opening}
      {...props}
      visible={shown}
      cancelClick={() => {
        hide();
        cancelClick?.();
      }}
      sureClick={(pictures) => {
        hide();
        sureClick?.(pictures);
      }}
    />
  );
}

function Opening(props: UploadImageDialogProps) {
  const { visible, title = '上传发货截图', isUpload = true } = props;
  const { allLength, isFrozen, isConfirming, confirm, cancel, ...uploads } = useScreenshotUpload(props);
  const { pictures, drawnFrom, isUploading, room, pick, remove, takeBack } = uploads;
  const side = (useWindowDimensions().width - 152) / COLUMNS;
  const tiles = isUpload && room > 0 ? [...pictures, null] : pictures;

  const view = (index: number) =>
    ImageBrowserTool.showImage(
      pictures.map((picture) => ({ type: 'image', url: drawnFrom(picture) })),
      index,
    );

  return (
    <Dialog visible={visible} label={title} onClose={cancel} style={styles.card}>
      <Text role="heading" style={styles.title}>
        {title}
      </Text>
      <FlatList
        data={tiles}
        numColumns={COLUMNS}
        windowSize={WINDOW_SIZE}
        initialNumToRender={FIRST_ROWS}
        style={styles.grid}
        contentContainerStyle={{ width: side * COLUMNS, alignSelf: 'center' }}
        renderItem={({ item: picture, index }) => (
          <View style={styles.cell}>
            <PictureTile
              title={picture ? `第${index + 1}张图片` : '图片'}
              address={picture ? drawnFrom(picture) : null}
              size={side - TILE_GAP}
              isUploading={isUploading}
              disabled={isFrozen}
              onAdd={pick}
              onView={() => view(index)}
              onDelete={isUpload ? () => (picture ? remove(picture) : takeBack()) : undefined}
            />
          </View>
        )}
      />
      <Text style={styles.counter}>{`${pictures.length}/${allLength}`}</Text>
      {isUpload ? (
        <DialogButtons
          cancel="取消"
          sure="确认上传"
          sureColor={pictures.length === 0 ? NOTHING_TO_CONFIRM : undefined}
          sureDisabled={isConfirming}
          cancelClick={cancel}
          sureClick={confirm}
        />
      ) : (
        <DialogButtons sure="我知道了" sureClick={cancel} />
      )}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { maxHeight: 270 },
  title: {
    paddingTop: space.lg,
    paddingBottom: space.xs,
    fontSize: fontSize.title,
    fontWeight: '500',
    color: CommonTitleGrayColor,
    textAlign: 'center',
  },
  grid: { flexGrow: 0, flexShrink: 1 },
  cell: { padding: TILE_GAP / 2 },
  counter: {
    paddingVertical: space.xs,
    paddingRight: space.lg,
    fontSize: fontSize.caption,
    color: CommonLightGrayColor,
    textAlign: 'right',
  },
});
