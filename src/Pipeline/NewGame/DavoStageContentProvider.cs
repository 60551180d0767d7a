/*
 * Supplies stage content to the code that builds a new game, which sees only the interface. The
 * implementation looks everything up in IdToDataService by stage id.
 */
namespace Pallmere.Pipeline;

public interface IStageContentProvider
{
    IEnumerable<(StageMetaData Meta, DavoStageData Data)> GetExportableStages();
    DavoStageData GetHomeStage();
    Key GetZoneType(ZoneWorldObjectConfig worldObject);
    void LogInfo(string message);
}

/// <summary>
/// The given ids are enumerated anew whenever the stages are, so a lazy sequence must give the same
/// ids each time. The home stage is found by its constant and need not be among them.
/// </summary>
public sealed class DavoStageContentProvider(IEnumerable<EntityId> stages) : IStageContentProvider, IZoneTypeForWorldObject
{
    /// <summary>Returns every stage that was given, whatever its export type is.</summary>
    public IEnumerable<(StageMetaData Meta, DavoStageData Data)> GetExportableStages() =>
        stages.Select(id => IdToDataService.Instance.GetStageData(id)).Select(data => (data.StageMeta, data));

    public DavoStageData GetHomeStage() => IdToDataService.Instance.GetStageData(EntityIdConstants.HomeStage);

    public Key GetZoneType(ZoneWorldObjectConfig worldObject) => GetZoneType(worldObject.StageId, worldObject.EntityId.Key);

    public Key GetZoneType(EntityId stageId, int id) => IdToDataService.Instance.GetZoneType(stageId, id);

    public void LogInfo(string message) => Log.Info(message);
}
