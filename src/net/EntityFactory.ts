import { entityClasses } from '../generated/records/entityClasses';
import type { TesselEntity } from './tesselCodecUtils';

/** A new entity of the class with this name; null when there is none. */
export function CreateEntity(typeName: string): TesselEntity | null {
  const EntityClass = entityClasses.get(typeName);
  return EntityClass ? new EntityClass() : null;
}
