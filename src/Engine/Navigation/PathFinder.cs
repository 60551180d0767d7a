namespace Pallmere.Engine.Navigation;

/// <summary>Searches the cells with A* and then straightens the path.</summary>
internal sealed class PathFinder(NavGrid grid)
{
    private const int Straight = 10;
    private const int Diagonal = 14;

    // Overrating the remaining distance makes the search visit far fewer cells. Straightening removes most of the detours that result.
    private const float Haste = 1.2f;

    private readonly PriorityQueue<int, int> _open = new();
    private readonly List<Vector3> _steps = [];
    private Node[] _nodes = [];
    private int _search;

    private struct Node
    {
        /// <summary>
        /// The number of the search to which the other values belong, so that nothing has to be cleared between searches.
        /// </summary>
        public int Search;
        public int Cost;
        public int Next;
        public bool IsDone;
    }

    /// <summary>Finds a path between two points, which must lie in one region.</summary>
    public void Find(Vector3 from, Vector3 to, List<Vector3> corners)
    {
        corners.Add(from);
        if (!grid.IsClear(from, to))
        {
            var start = grid.CellAt(from);
            var goal = grid.CellAt(to);
            SearchBackwards(start, goal);
            _steps.Clear();
            for (var cell = start; cell != goal; cell = _nodes[cell].Next)
                _steps.Add(grid.CenterOf(cell));
            _steps.Add(grid.CenterOf(goal));
            _steps.Add(to);
            Straighten(corners);
        }

        corners.Add(to);
        for (var i = corners.Count - 2; i > 0; i--)
        {
            if (grid.IsClear(corners[i - 1], corners[i + 1]))
                corners.RemoveAt(i);
        }
    }

    private void Straighten(List<Vector3> corners)
    {
        for (var i = 1; i < _steps.Count; i++)
        {
            if (!grid.IsClear(corners[^1], _steps[i]))
                corners.Add(_steps[i - 1]);
        }
    }

    private void SearchBackwards(int start, int goal)
    {
        if (_nodes.Length < grid.Count)
            _nodes = new Node[grid.Count];
        _search++;
        _open.Clear();
        var regions = grid.Regions;
        var width = grid.Width;
        var (startRow, startColumn) = Math.DivRem(start, width);
        _nodes[goal] = new Node { Search = _search };
        for (var cell = goal; cell != start; cell = _open.Dequeue())
        {
            if (_nodes[cell].IsDone)
                continue;
            _nodes[cell].IsDone = true;
            var (row, column) = Math.DivRem(cell, width);
            for (var z = -1; z <= 1; z++)
            {
                for (var x = -1; x <= 1; x++)
                {
                    // A diagonal step is only allowed if both cells beside it are open, or it would cut a corner.
                    var neighbour = cell + x + z * width;
                    if (regions[neighbour] != NavGrid.Closed && regions[cell + x] != NavGrid.Closed
                        && regions[cell + z * width] != NavGrid.Closed)
                    {
                        Reach(neighbour, cell, x * z == 0 ? Straight : Diagonal, column + x - startColumn, row + z - startRow);
                    }
                }
            }
        }
    }

    private void Reach(int cell, int from, int stepCost, int columnsLeft, int rowsLeft)
    {
        var cost = _nodes[from].Cost + stepCost;
        ref var node = ref _nodes[cell];
        if (node.Search == _search && (node.IsDone || node.Cost <= cost))
            return;
        node = new Node { Search = _search, Cost = cost, Next = from };
        var across = Math.Abs(columnsLeft);
        var along = Math.Abs(rowsLeft);
        var left = Straight * Math.Max(across, along) + (Diagonal - Straight) * Math.Min(across, along);
        _open.Enqueue(cell, cost + (int)(left * Haste));
    }
}
