/*
 * Looks up type names in the module that declares EntityId.
 */
namespace Pallmere.Shared.Json;

public sealed class PallmereZoneSimulationSerializationBinder() : PallmereSerializationBinder(typeof(EntityId).Assembly);
