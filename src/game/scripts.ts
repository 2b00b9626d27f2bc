// All code of a mini game beyond its first scene.
import '../generated/views';
