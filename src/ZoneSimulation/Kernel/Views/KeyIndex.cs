namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>
/// The positions of a list's records by key. The index is built when it is first used. If several records have the same key, the last one
/// counts.
/// </summary>
internal sealed class KeyIndex<TDataType, TKeyType>
    where TKeyType : notnull
{
    private readonly List<TDataType> _list;
    private readonly Func<TDataType, TKeyType> _keyResolver;
    private readonly Dictionary<TKeyType, int> _positions;

    public KeyIndex(List<TDataType> list, Func<TDataType, TKeyType> keyResolver, IEqualityComparer<TKeyType>? comparer = null)
    {
        _list = list;
        _keyResolver = keyResolver;
        _positions = new Dictionary<TKeyType, int>(comparer);
    }

    public bool TryFind(TKeyType key, out int position)
    {
        if (_positions.TryGetValue(key, out position))
            return true;

        if (_positions.Count > 0)
            return false;

        Build();
        return _positions.TryGetValue(key, out position);
    }

    public bool Contains(TKeyType key) => TryFind(key, out _);

    /// <summary>Adds the last record of the list, whose key was searched before and isn't in the index.</summary>
    public void EnterLast(TKeyType key) => _positions.Add(key, _list.Count - 1);

    public void Clear() => _positions.Clear();

    private void Build()
    {
        for (var i = 0; i < _list.Count; i++)
            _positions[_keyResolver(_list[i])] = i;
    }
}
