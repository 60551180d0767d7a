namespace Modules.ZoneSimulation.Config;

/// <summary>A stage's layout as compressed text.</summary>
[JsonRecord]
public class ZoneCompressedStageConfig
{
    public string CompressedStageConfig;

    public ZoneCompressedStageConfig(string compressedStageConfig) => CompressedStageConfig = compressedStageConfig;
}
