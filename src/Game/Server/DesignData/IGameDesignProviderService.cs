using static Pallmere.Shared.Json.PallmereJsonConvert;

namespace Pallmere.Game.Server;

/// <summary>Loads all design data. Each operation completes its activity when everything that it requested has been loaded.</summary>
public interface IGameDesignProviderService : IBaseService
{
    /// <summary>
    /// The layouts from the last time that a new stage was loaded. <see cref="NewStageData"/> contains the matching data.
    /// </summary>
    List<ZoneStageConfig> NewStageConfigs { get; }

    List<ZoneStageState> NewStageData { get; }

    void LoadGameDesignConfig<T>(
        GameDesign document, Action<T> onConfigLoaded, IStateChartDoActivity activity, JsonParserType parser = JsonParserType.Standard);

    /// <summary>Asks the server for newer documents. It is only used online.</summary>
    void UpdateCachedGameDesignData(IStateChartDoActivity activity);

    /// <summary>Loads everything that the simulation needs for this state.</summary>
    void LoadGameDesignData(ZoneStateContainer state, IStateChartDoActivity activity);

    /// <summary>Loads the layout and the initial state of a stage that the current game doesn't have yet.</summary>
    void LoadNewStageData(EntityId containerId, IStateChartDoActivity activity);

    /// <summary>Does the same for a stage that will be generated, whose layout is empty.</summary>
    void LoadNewProceduralStageData(EntityId containerId, IStateChartDoActivity activity);

    ZoneConfigContainer CreateZoneConfigContainer();

    /// <summary>Releases the texts of the documents. The objects that were read from them are kept.</summary>
    void UnloadGdBundle();

    void ClearNewStageData();
}
