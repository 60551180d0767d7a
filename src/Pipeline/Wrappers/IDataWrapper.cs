namespace Pallmere.Pipeline;

/// <summary>The editable mirror of a record: it holds assets where the record holds their ids.</summary>
public interface IDataWrapper<TConfig>
{
    /// <summary>A field whose asset isn't registered yet is filled when it comes.</summary>
    void SetValue(TConfig config, IIdToDataService references);

    TConfig ToConfig();
}

/// <summary>The mirror of a record whose key is that of the asset which holds it.</summary>
public interface IDataWrapper<in TKey, out TConfig>
{
    TConfig ToConfig(TKey key);
}

public interface IZoneKeyConfigWrapper;

public interface IZoneKeyConfigWrapper<TConfig> : IDataWrapper<Key, TConfig>, IZoneKeyConfigWrapper
{
    void SetValue(TConfig config, IIdToDataService references);
}

public interface IEntityConfigWrapper;

public interface IEntityConfigWrapper<TConfig> : IDataWrapper<EntityId, TConfig>, IEntityConfigWrapper
{
    void SetValue(TConfig config, IIdToDataService references);
}

/// <summary>A wrapper that is an asset itself.</summary>
public interface IStandaloneWrapper;

public interface IStandaloneWrapper<TConfig> : IDataWrapper<TConfig>, IStandaloneWrapper;

public interface IQuestConditionWrapper
{
    EntityId QuestConditionId { get; set; }
    LevelBasedAmountEntityConfigData? LevelBasedAmountId { get; set; }
    LevelBasedZoneKeyEntityConfigData? LevelBasedZoneKeyId { get; set; }
    string QuestConditionDescription { get; set; }
}

public interface IQuestConditionWrapper<TConfig> : IQuestConditionWrapper
{
    TConfig ToConfig(EntityId key);

    void SetValue(TConfig config, IIdToDataService references);
}

/// <summary>The asset that holds all records of one kind.</summary>
public abstract class ListConfigWrapper<T> : ConfiguredAsset
{
    public List<T>? Data;

    public void AddItem(T item) => (Data ??= []).Add(item);
}
