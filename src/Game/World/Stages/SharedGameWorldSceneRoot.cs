namespace Pallmere.Game.World;

/// <summary>The root of the scene that is kept when the stage changes.</summary>
public sealed class SharedGameWorldSceneRoot : Component
{
    /// <summary>The parent of every world object and of the player's character.</summary>
    public required Transform InteractablesRoot { get; init; }

    public required GameCamera GameCamera { get; init; }
}
