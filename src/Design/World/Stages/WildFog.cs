namespace Pallmere.Design;

/// <summary>
/// Cuts a stage into the fog's areas: one for each object, and one for each clearing between them. An area that is cleared unveils its
/// neighbours, so the fog lifts exactly as far as the player can walk.
/// </summary>
internal sealed class WildFog(StageDraft stage, WildMap map)
{
    /// <summary>All that is no way. It is seen from the start, and passes nothing on.</summary>
    public const char Scenery = '#';

    private readonly UnveilGroupId[] _areas = new UnveilGroupId[map.Width * map.Height];

    public void Cut()
    {
        var (data, scenery) = (stage.Data, new UnveilGroupId(DesignIds.Of(stage.PathOfArea(Scenery)).Key));
        foreach (var placed in data.WorldObjectWrappers.Where(placed => !placed.Hidden))
            Enclose(placed);

        // Until now the only cells of other areas are those that name a clearing.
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

        // People stand in their clearing.
        if (cells.Count < 2)
            return;
        var area = NewArea(placed.X, placed.Y);
        cells.ForEach(cell => _areas[cell.Y * map.Width + cell.X] = area);

        // The rules would look past it, raised or not. A quest unveils the far side.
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
