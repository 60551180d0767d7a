namespace Pallmere.Game.Story;

/// <summary>Finds a cell of a merge board by its item. Locked and covered items don't count, because they aren't visible.</summary>
public sealed class MergeBoardUiReferenceQuery : UiReferenceQuery
{
    public required IInfoService InfoService { get; init; }
    public required Key MergeBoard { get; init; }
    public required Key Item { get; init; }

    /// <summary>Which of the matching cells to use, in the order of the board.</summary>
    public int ItemIndex { get; init; }
    public bool Hidden { get; init; }

    public override UiReferenceKey FindReference()
    {
        var key = TryFindReference();
        if (!key.IsValid)
            PallmereCoreLogger.Warning($"Couldn't resolve a reference for UiReferenceQuery {Name}");
        return key;
    }

    public UiReferenceKey TryFindReference()
    {
        var boards = InfoService.Player.MergeTwoInfo;
        var left = ItemIndex;
        foreach (var cell in boards.GetBoard(MergeBoard).Cells)
        {
            if (cell.IsInvalid || InfoService.Stage.ZoneType.Get(cell) != Item || boards.IsCellHidden(MergeBoard, cell) != Hidden)
                continue;
            if (!boards.IsCellLocked(MergeBoard, cell, out _) && !boards.IsCellCovered(MergeBoard, cell) && left-- == 0)
                return new UiReferenceKey(Key.UIMergeBoardItem, cell, Item);
        }

        return default;
    }
}
