namespace Pallmere.Game.People;

public sealed class ActionLayerData
{
    public MovementLayer MovementLayer { get; set; } = null!;

    public Transform Transform { get; set; } = null!;

    public NavMeshAgent NavMeshAgent { get; set; } = null!;

    public FadeObjectView CharacterFadeView { get; set; } = null!;

    /// <summary>Remembers the character's position. It is only set for the player's character.</summary>
    public ICharacterLocationService? CharacterLocationService { get; set; }
}
