namespace Game.Utils;

/// <summary>Is also told when its pool hands it out.</summary>
public interface IPoolEntity : IDespawnPoolEntity
{
    void OnSpawn();
}
