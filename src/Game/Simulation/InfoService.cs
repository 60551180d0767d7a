namespace Pallmere.Game.Simulation;

/// <summary>Lets views read the running simulation and its design data. After a stop, it still shows the last one.</summary>
public interface IInfoService
{
    IZoneStageDataProvider Stage { get; set; }

    IZonePlayerInfo Player { get; set; }

    /// <summary>Information that only the server has.</summary>
    IServerInfo Server { get; set; }

    IZoneGameDesign GameDesign { get; set; }

    IViewGameDesignData ViewGameDesign { get; set; }

    IZoneWeightTableDataProvider WeightTableDataProvider { get; set; }
}

/// <inheritdoc cref="IInfoService"/>
public sealed class InfoService : BaseService, IInfoService
{
    public IZoneStageDataProvider Stage { get; set; } = null!;

    public IZonePlayerInfo Player { get; set; } = null!;

    public IServerInfo Server { get; set; } = null!;

    public IZoneGameDesign GameDesign { get; set; } = null!;

    public IViewGameDesignData ViewGameDesign { get; set; } = null!;

    public IZoneWeightTableDataProvider WeightTableDataProvider { get; set; } = null!;
}
