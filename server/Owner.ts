import type { TesselEntity } from '../src/net/tesselCodecUtils';
import { isRecord, type World } from './World';

/** Someone or something that has one object of each class: a player, or the server for what all players share. */
export abstract class Owner {
  private readonly parts = new Map<unknown, object>();

  constructor(
    readonly id: string,
    readonly world: World,
  ) {}

  /**
   * The one object of this class, made when first asked for.
   * An entity is sent to the clients that know its address; a class of your own is the server's secret.
   */
  get<T extends object>(type: new (owner: this) => T): T {
    const known = this.parts.get(type);
    if (known) return known as T;
    const part = new type(this);
    this.parts.set(type, part);
    if (isRecord(part)) this.world.add(part as T & TesselEntity, this.id);
    return part;
  }
}
