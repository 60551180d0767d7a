namespace Pallmere.Design;

/// <summary>
/// Divides a stage into areas of fog: one for each object, and one for each clearing between them. An area that is cleared reveals its
/// neighbours, so the fog disappears exactly where the player can walk.
/// </summary>
internal sealed class WildFog(StageDraft stage, WildMap map)
{
    /// <summary>The area of all cells that can't be walked on. It is visible from the beginning and doesn't reveal any others.</summary>
    public const char Scenery = '#';

    private readonly UnveilGroupId[] _areas = new UnveilGroupId[map.Width * map.Height];

    public void Cut()
    {
        var data = stage.Data;
        var scenery = new UnveilGroupId(DesignIds.Of(stage.PathOfArea(Scenery)).Key);
        foreach (var placed in data.WorldObjectWrappers.Where(placed => !placed.Hidden))
            Enclose(placed);

        // At this point, the only cells of other areas are those that name a clearing.
        foreach (var (index, named) in data.UnveilGroups.Index().Where(cell => cell.Item != scenery))
            Flood(index % map.Width, index / map.Width, named);
        for (var index = 0; index < _areas.Length; index++)
        {
            var (y, x) = Math.DivRem(index, map.Width);
            if (!map.IsWay(x, y))
                _areas[index] = scenery;
            else if (_areas[index].IsInvalid)
                Flood(x, y, NewArea(x, y));
        }

        data.UnveilGroups = _areas;
    }

    private void Enclose(ZoneWorldObjectConfigWrapper placed)
    {
        var cells = placed.GetCells(placed.ZoneType!.GetConfig<ZoneFootprintConfig>()).ToList();
        if (!cells.TrueForAll(cell => map.IsWay(cell.X, cell.Y)))
            throw new DesignException($"{placed.ZoneType.Name} at {placed.X},{placed.Y} stands off the ways of {stage.Name}.");

        // Characters belong to the clearing in which they stand.
        if (cells.Count < 2)
            return;
        var area = NewArea(placed.X, placed.Y);
        cells.ForEach(cell => _areas[cell.Y * map.Width + cell.X] = area);

        // The rules would reveal the area behind a boardwalk even if it isn't raised. So a quest reveals the far side.
        if (placed.ZoneType.ZoneKey == Boardwalk)
            stage.Data.BlockingGroups.Add(area);
    }

    private void Flood(int startX, int startY, UnveilGroupId area)
    {
        var open = new Stack<(int X, int Y)>([(startX, startY)]);
        while (open.TryPop(out var cell))
        {
            var (x, y) = cell;
            if (!map.IsWay(x, y) || !_areas[y * map.Width + x].IsInvalid)
                continue;
            _areas[y * map.Width + x] = area;
            foreach (var next in (ReadOnlySpan<(int, int)>)[(x + 1, y), (x - 1, y), (x, y + 1), (x, y - 1)])
                open.Push(next);
        }
    }

    private UnveilGroupId NewArea(int x, int y) => new(NewId($"{stage.Name}/area {x},{y}").Key);
}
