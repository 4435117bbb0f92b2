/*
 * Looks up the form for an object and a type, turning `ObjectType` into a number for `formOf`.
 */
import { generalFormApi } from '#/core/api/form/generalForm';
import { serve } from '#/sandbox/gateway/handlers';
import { toNumber } from '#/sandbox/gateway/params';
import { formOf } from '#/sandbox/world/forms/forms';

export const generalForm = serve(generalFormApi, {
  get: ({ ObjectId, TypeId, ObjectType }) => formOf(toNumber(ObjectType), ObjectId, TypeId),
});
