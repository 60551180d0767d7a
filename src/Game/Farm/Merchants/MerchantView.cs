namespace Pallmere.Game.Farm;

/// <summary>Shows the merchant only while his stand is open.</summary>
public sealed class MerchantView : Component
{
    public required SceneObject MerchantNpc { get; init; }

    public required Animator StandAnimator { get; init; }

    public void SetOpen(bool isOpen)
    {
        MerchantNpc.ActiveSelf = isOpen;
        StandAnimator.SetBool("isActive", isOpen);
        StandAnimator.SetTrigger("forceInstantChange");
    }
}
