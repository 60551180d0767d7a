/*
 * Switches the wagon's animation between open and closed.
 */
namespace Pallmere.Game.Shop;

public sealed class PotionWagonView : Component
{
    public required Animator Animator { get; init; }

    public void SetOpen(bool isOpen) => Animator.SetBool("IsActive", isOpen);
}
