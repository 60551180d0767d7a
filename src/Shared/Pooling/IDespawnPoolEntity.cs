namespace Game.Utils;

/// <summary>Is told when it returns to its pool.</summary>
public interface IDespawnPoolEntity
{
    void OnDespawn();
}
