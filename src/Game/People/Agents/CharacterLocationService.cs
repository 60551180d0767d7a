/*
 * Remembers the cell where the character last stood on each stage, and turns it back into a world
 * position. StartService loads the entries from local storage into State, SetPosition changes them
 * in memory only, and Save writes them back as JSON. Saving also happens on application lifecycle
 * changes and when the service stops. A stored cell is checked when it is read, not when it is
 * set.
 */
using Newtonsoft.Json;

namespace Pallmere.Game.People;

/// <inheritdoc cref="ICharacterLocationService"/>
public sealed class CharacterLocationService : BaseService<CharacterLocationService.StateData>, ICharacterLocationService
{
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    public readonly record struct StoredId(int Key);

    /// <summary>
    /// The member names become JSON names in the stored text, so renaming one loses its value from
    /// positions that are already stored.
    /// </summary>
    public readonly record struct PositionData([property: JsonProperty("stageId")] StoredId StageId, int CellX, int CellY);

    public sealed class StateData : IServiceData
    {
        public List<PositionData> Positions { get; set; } = [];
    }

    /// <summary>
    /// Each character has its own entry: the ID "abc" gives "abc CharacterPosition", and without an
    /// ID the key is "Offline CharacterPosition".
    /// </summary>
    private string StorageKey =>
        (InfoService.Player.CharacterState.CharacterId is { Length: > 0 } character ? character : "Offline") + " CharacterPosition";

    public Cell GetCell(EntityId stageId)
    {
        if (IndexOf(stageId) is >= 0 and var index)
        {
            var cell = new Cell(State.Positions[index].CellX, State.Positions[index].CellY);
            // The stage may have changed since the cell was stored, so a cell that can't be used
            // now gives way to the starting cell.
            if (CanStandOn(stageId, cell))
                return cell;
        }

        return InfoService.Stage.Location.GetStartingCell(stageId);
    }

    public Vector3 GetPosition(EntityId stageId)
    {
        var cell = GetCell(stageId);
        return InfoService.Stage.Location.GetWorldPositionFromCell(stageId, cell.X, cell.Y).ToVector3();
    }

    public void SetPosition(Vector3 position) => SetPosition(position, InfoService.Player.Stage.CurrentStage);

    public void SetPosition(Vector3 position, EntityId stage)
    {
        var cell = InfoService.Stage.Location.GetCellFromWorldPosition(stage, position.X, position.Z, clamp: false);
        var entry = new PositionData(new StoredId(stage.Key), cell.X, cell.Y);
        // Replacing the entry keeps at most one per stage, which IndexOf relies on because it
        // returns the first match.
        if (IndexOf(stage) is >= 0 and var index)
            State.Positions[index] = entry;
        else
            State.Positions.Add(entry);
    }

    public void Save()
    {
        if (!IsActive)
            return;
        LocalPersistenceService.SetString(StorageKey, JsonConvert.SerializeObject(State));
        LocalPersistenceService.Save();
    }

    public void DeletePlayerPositionData()
    {
        LocalPersistenceService.DeleteKey(StorageKey);
        LocalPersistenceService.Save();
    }

    protected override void StartService()
    {
        try
        {
            // With nothing stored, the deserializer gets an empty text and returns null, which
            // becomes an empty list.
            State.Positions = JsonConvert.DeserializeObject<StateData>(LocalPersistenceService.GetString(StorageKey, ""))?.Positions ?? [];
        }
        catch (JsonException exception)
        {
            // This isn't logged as an error, because that would open the error screen at every start, and only the character's position is
            // lost.
            CoreLogger.Warning($"The character's stored positions can't be read: {exception.Message}");
        }

        MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(_ => Save(), this);
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        Save();
    }

    private int IndexOf(EntityId stage) => State.Positions.FindIndex(entry => entry.StageId.Key == stage.Key);

    private bool CanStandOn(EntityId stage, Cell cell)
    {
        var unveiling = InfoService.Stage.UnveilInfo;
        // The cell must be valid before its unveiling is looked up. On the rift stage, a cell is
        // also refused if its unveil group has the KeepFogOnUnevenTerrain flag, while on other
        // stages that flag doesn't matter.
        return InfoService.Stage.Location.IsValidCell(stage, cell) && unveiling.IsCellUnveiled(stage, cell)
            && (stage != EntityIdConstants.RiftStage || !InfoService.GameDesign.StageUnveilGroups.Get(unveiling.GetUnveilGroup(stage, cell))
                .Flags.HasFlag(ZoneStageUnveilGroupFlags.KeepFogOnUnevenTerrain));
    }
}
