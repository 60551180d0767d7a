namespace Pallmere.Pipeline;

/// <summary>The editable form of a record. It contains assets where the record contains their ids.</summary>
public interface IDataWrapper<TConfig>
{
    /// <summary>Copies a record. A field whose asset isn't registered yet is filled later.</summary>
    void SetValue(TConfig config, IIdToDataService references);

    TConfig ToConfig();
}

/// <summary>The editable form of a record whose key is that of the asset around it.</summary>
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
