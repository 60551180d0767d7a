namespace Pallmere.Pipeline;

/// <summary>The part of the design data that a game server also needs.</summary>
public sealed class BackendGameDesignConfigs
{
    public required ZoneGuildConfig GuildConfig;
    public required ZoneMarketChallengeEventConfig MarketChallengeEventConfig;
    public required ZoneRiftGlobalConfig RiftGlobalConfig;
    public required List<ZoneEventTimeConfig> EventTimeConfigs;
    public required List<ZoneGoldenPassEventConfig> GoldenPassEventConfigs;
    public required List<ZoneMazeEventConfig> MazeEventConfigs;
    public required List<ZoneChestEventConfig> ChestEventConfigs;
    public required List<ZoneTimedStageEventConfig> TimedStageEventConfigs;
    public required List<ZoneTileEventConfig> TileEventConfigs;
    public required List<ZoneMultiStageEventConfig> MultiStageEventConfigs;
    public required List<ZoneEventPassEventConfig> EventPassEventConfigs;

    public static BackendGameDesignConfigs GetConfig(DavoDesignAccess designAccess)
    {
        var configs = new BackendGameDesignConfigs
        {
            ChestEventConfigs = [.. designAccess.ChestEvents],
            TimedStageEventConfigs = [.. designAccess.TimedStageEvents],
            MazeEventConfigs = [.. designAccess.MazeEvents],
            EventTimeConfigs = [.. designAccess.EventTimes],
            TileEventConfigs = [.. designAccess.TileEvents],
            RiftGlobalConfig = designAccess.RiftGlobalConfig,
            GoldenPassEventConfigs = [.. designAccess.GoldenPassEvents],
            EventPassEventConfigs = [.. designAccess.EventPass],
            MultiStageEventConfigs = [.. designAccess.MultiStageEvents],
            GuildConfig = RuntimeEditorCode.LoadSingleton<ZoneGuildConfigWrapper>().ToConfig(),
            MarketChallengeEventConfig = designAccess.ZoneMarketChallengeEventConfig,
        };
        DavoConfigValidator.HasNoDefaultOrEmptyFields(configs);
        return configs;
    }
}
