using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Game.Server;

/// <summary>The one way to the design data. Each operation completes its activity when all that it asked for has come.</summary>
public interface IGameDesignProviderService : IBaseService
{
    /// <summary>With <see cref="NewStageData"/>, what the last load of a new stage brought.</summary>
    List<ZoneStageConfig> NewStageConfigs { get; }

    List<ZoneStageState> NewStageData { get; }

    void LoadGameDesignConfig<T>(
        GameDesign document, Action<T> onConfigLoaded, IStateChartDoActivity activity, JsonParserType parser = JsonParserType.Standard);

    /// <summary>Online only: asks the server for newer documents.</summary>
    void UpdateCachedGameDesignData(IStateChartDoActivity activity);

    /// <summary>Loads all that a simulation over this state needs.</summary>
    void LoadGameDesignData(ZoneStateContainer state, IStateChartDoActivity activity);

    /// <summary>Loads layout and first state of a stage that the running zone doesn't have yet.</summary>
    void LoadNewStageData(EntityId containerId, IStateChartDoActivity activity);

    /// <summary>The same for a stage that will be generated: its layout is empty.</summary>
    void LoadNewProceduralStageData(EntityId containerId, IStateChartDoActivity activity);

    ZoneConfigContainer CreateZoneConfigContainer();

    /// <summary>Lets go of the documents' texts. What was read from them stays.</summary>
    void UnloadGdBundle();

    void ClearNewStageData();
}
