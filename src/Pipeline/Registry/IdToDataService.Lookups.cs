/*
 * Answers lookups in the registry by id, group, name and asset GUID. Ids lead through
 * _dataIndexMap to a position in _dataList, and names lead to an id first, so FindKeyData can
 * confirm that a ZoneKeyData is still there. Lookups by name, group or GUID also drop the entries
 * that they find outdated.
 */
namespace Pallmere.Pipeline;

public sealed partial class IdToDataService
{
    public int ZoneKeyCount => _zoneKeyNameMap.Count;

    /// <summary>
    /// True means that the id is registered, not that its asset is still alive.
    /// </summary>
    public bool TryGetData(int key, out ConfiguredAsset? asset)
    {
        var isKnown = _dataIndexMap.TryGetValue(key, out var position);
        asset = isKnown ? _dataList[position].Data : null;
        return isKnown;
    }

    public bool ContainsKey(int key) => _dataIndexMap.ContainsKey(key);

    public IEnumerable<int> GetKeys() => _dataIndexMap.Keys;

    public IEnumerable<IIdProvider> GetProviders() => _idProviders;

    public Key GetZoneType(EntityId stageId, int id) => this.GetStageData(stageId).GetZoneType(new EntityId(id));

    public IEnumerable<T> GetDataConfiguredAssets<T>() where T : ConfiguredAsset =>
        _dataIndexMap.Values.Select(position => _dataList[position].Data).OfType<T>();

    public IEnumerable<ZoneKeyData> GetAllZoneKeyData() => _zoneKeyNameMap.Values.Select(FindKeyData).OfType<ZoneKeyData>();

    /// <summary>
    /// Runs lazily. Outdated members are filtered out during the loop and removed only after it,
    /// since a caller that stops early ends the iterator before RemoveWhere.
    /// </summary>
    public IEnumerable<ZoneKeyData> GetZoneKeyData(Group group)
    {
        if (!_groupMap.TryGetValue(group, out var members))
            yield break;
        foreach (var member in members.Where(member => member.Groups.Contains(group)))
            yield return member;
        members.RemoveWhere(member => !member.Groups.Contains(group));
    }

    public bool TryGetZoneKeyData(string keyName, [NotNullWhen(true)] out ZoneKeyData? data)
    {
        data = _zoneKeyNameMap.TryGetValue(keyName, out var id) ? FindKeyData(id) : null;
        if (data is null)
            _zoneKeyNameMap.Remove(keyName);
        return data is not null;
    }

    /// <summary>
    /// An entry counts only while the key's assets still contain the GUID.
    /// </summary>
    public ZoneKeyData? GetZoneKeyForAsset(string guid)
    {
        if (_zoneKeyAssetMap.TryGetValue(guid, out var keyData) && keyData.Assets.Exists(asset => asset.AssetReference?.GUID == guid))
            return keyData;
        _zoneKeyAssetMap.Remove(guid);
        return null;
    }

    private ZoneKeyData? FindKeyData(int id) => TryGetData(id, out var asset) ? asset as ZoneKeyData : null;
}
