namespace Pallmere.Game.Farm;

/// <summary>The places in a shelter that the scene of a purchase needs: one for a close-up, two for animals, and the door.</summary>
[Spare]
public sealed class AnimalBuildingView : Component
{
    public required VirtualCamera BuyingCamera { get; init; }

    public required Animator BuildingAnimator { get; init; }

    public Transform? PlayerTargetPosition { get; init; }

    public Transform? AnimalTargetPosition { get; init; }

    public void ReadyForPurchaseAnimation() => BuildingAnimator.SetTrigger("OpenDoor");

    public void PurchaseSuccessAnimation() => BuildingAnimator.SetTrigger("PurchaseSuccess");

    public void PurchaseFailedAnimation() => BuildingAnimator.SetTrigger("PurchaseFailed");

    protected override void OnStarted() => BuyingCamera.SceneObject.ActiveSelf = false;
}
