namespace Modules.ZoneSimulation.Config;

/// <summary>A design record with a type key.</summary>
public interface IZoneKeyConfig
{
    Key KeyId { get; }
}

/// <summary>A design record with an entity id.</summary>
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

/// <summary>An entry inside another record that has its own id.</summary>
public interface IEntitySubConfig
{
    EntityId KeyId { get; set; }
}

/// <summary>A record with lists of entries that have their own ids.</summary>
public interface IEntitySubConfigProvider;

/// <summary>A record that belongs to one stage.</summary>
public interface IStageId
{
    EntityId GetStageId();
}

/// <summary>Distinguishes records that have the same key.</summary>
public interface IConfigSecondaryKey<in T>
{
    bool DoSecondaryKeysMatch(T other);
}
