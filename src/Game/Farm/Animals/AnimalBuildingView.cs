namespace Pallmere.Game.Farm;

/// <summary>What a shelter offers to the scene of a purchase: a close-up, two places to stand, and its door.</summary>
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
