/*
 * Lets an editor read and change the puzzles of stages through one ZoneTypeAccessor, which the
 * model owns and shares between its methods. Callers that only look take the read-only interface,
 * and editors take the one derived from it. Each change reaches the registry's assets at once
 * through the accessor, so no pending edits are held here.
 */
namespace Pallmere.Pipeline;

public interface IReadOnlyWorldPuzzlesEditorModel
{
    IReadOnlyList<ZoneWorldPuzzleConfig> GetAllWorldPuzzles();
    List<ZoneWorldPuzzleConfig> GetWorldPuzzlesInStage(EntityId stageId);
}

public interface IWorldPuzzlesEditorModel : IReadOnlyWorldPuzzlesEditorModel, IDisposable
{
    void Save();
    void SetWorldPuzzleInStage(EntityId stageId, ZoneWorldPuzzleConfig selectedConfig);
    void CreateNewStage(EntityId stageId);
    void RemoveStage(EntityId stageId);
    void RenameStage(EntityId stageId, string name);
    void AddWorldPuzzleConfig(ZoneWorldPuzzleConfig config);
    void RemoveWorldPuzzleConfig(EntityId stageId, Key zoneType);
}

/// <summary>
/// Edits puzzles. They are stored in their keys' assets and name their stage themselves, so changes to stages need no work here.
/// </summary>
[Spare]
public sealed class DavoWorldPuzzleEditorModel : IWorldPuzzlesEditorModel
{
    private readonly ZoneTypeAccessor<ZoneWorldPuzzleConfig> _configs = new();

    public IReadOnlyList<ZoneWorldPuzzleConfig> GetAllWorldPuzzles() => _configs.GetList();

    public List<ZoneWorldPuzzleConfig> GetWorldPuzzlesInStage(EntityId stageId) =>
        _configs.FilteredList(puzzle => puzzle.StageId == stageId);

    /// <summary>
    /// Writes each puzzle back to the asset of its key, although the other methods have written
    /// their changes already.
    /// </summary>
    public void Save()
    {
        // Loops over a copy, because Set drops the accessor's cached list on each call.
        foreach (var puzzle in _configs.ToList())
            _configs.Set(puzzle);
    }

    /// <summary>
    /// The record's own StageId decides where the puzzle belongs, and stageId isn't looked at.
    /// </summary>
    public void SetWorldPuzzleInStage(EntityId stageId, ZoneWorldPuzzleConfig selectedConfig) => _configs.Set(selectedConfig);

    public void AddWorldPuzzleConfig(ZoneWorldPuzzleConfig config) => _configs.Add(config);

    /// <summary>
    /// The key alone finds the record. As in the accessor, a known key without a puzzle throws.
    /// </summary>
    public void RemoveWorldPuzzleConfig(EntityId stageId, Key zoneType) => _configs.Remove(zoneType);

    public void CreateNewStage(EntityId stageId) { }

    public void RemoveStage(EntityId stageId) { }

    public void RenameStage(EntityId stageId, string name) { }

    public void Dispose() { }
}
