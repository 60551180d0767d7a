namespace Modules.ZoneSimulation.Config;

/// <summary>A design record found by its type.</summary>
public interface IZoneKeyConfig
{
    Key KeyId { get; }
}

/// <summary>A design record found by its id.</summary>
public interface IEntityConfig
{
    EntityId KeyId { get; }
}

public interface IEntityConfigWithForeignKey<out T> : IEntityConfig
{
    T ForeignKeyId { get; }
}

/// <summary>Configures one placed world object.</summary>
public interface IWorldObjectConfig : IEntityConfig;

/// <summary>An entry with an id of its own inside another record.</summary>
public interface IEntitySubConfig
{
    EntityId KeyId { get; set; }
}

/// <summary>A record that holds lists of entries with ids of their own.</summary>
public interface IEntitySubConfigProvider;

/// <summary>A record that belongs to one stage.</summary>
public interface IStageId
{
    EntityId GetStageId();
}

/// <summary>Tells records apart that share their key.</summary>
public interface IConfigSecondaryKey<in T>
{
    bool DoSecondaryKeysMatch(T other);
}
