namespace Pallmere.Game.Hud;

/// <summary>An object in the world on which goods can land.</summary>
public sealed class BrellowResourceWorldDropTarget : TargetItemBase
{
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    /// <summary>The distance from the object to the place where goods land, in world units.</summary>
    public Vector3 Offset;
    public float ShakeFeedbackTime = 0.5f;
    public Vector3 ShakeForce = new(0, 0.15f, 0);

    protected override bool IsPayment => true;

    public override Vector2 GetSourceOffset(UiCanvas canvas, Rect itemRect) =>
        ScreenSpaceUtil.WorldToVirtualCameraSpace(
            Transform.Position + Offset, GameWorldReferenceService.GameCamera!.Camera, canvas) - itemRect.Min;

    protected override void ShowArrival()
    {
        if (ShakeForce.LengthSquared() < 1e-10f || ShakeFeedbackTime <= 0)
            return;
        Tween.KillAll(SceneObject, complete: true);
        Transform.PunchScale(ShakeForce, ShakeFeedbackTime).Play();
    }
}
