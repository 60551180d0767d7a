namespace Modules.ZoneSimulation.Json;

/// <summary>Provides the generated JSON formats of the zone's records.</summary>
[JsonResolver(typeof(IList<ZoneStageConfig>))]
public sealed partial class Utf8GeneratedResolver;
