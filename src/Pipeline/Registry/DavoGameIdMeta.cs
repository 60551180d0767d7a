namespace Pallmere.Pipeline;

/// <summary>Finds the names of ids in the authoring assets. It can't be counted or enumerated.</summary>
public sealed class DavoGameIdMeta : IReadOnlyDictionary<int, string>
{
    public int Count => 0;

    public IEnumerable<int> Keys => [];

    public IEnumerable<string> Values => [];

    public string this[int key] => throw new NotImplementedException();

    /// <summary>Finds a name. The stages are asked one after the other, because their ids aren't registered.</summary>
    public bool TryGetValue(int key, [MaybeNullWhen(false)] out string value)
    {
        value = IdToDataService.Instance.TryGetData(key, out var asset)
            ? (asset as IAliasProvider)?.GetAlias(key)
            : RuntimeEditorCode.LoadAllAssetsOfType<DavoStageData>().FirstOrDefault(stage => stage.IsMine(key))?.TryGetAlias(key);
        return value is not null;
    }

    public bool ContainsKey(int key) => throw new NotImplementedException();

    public IEnumerator<KeyValuePair<int, string>> GetEnumerator() => throw new NotImplementedException();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
