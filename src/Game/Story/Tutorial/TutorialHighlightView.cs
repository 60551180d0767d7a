namespace Pallmere.Game.Story;

/// <param name="ElementToPointTo">An element of a screen or an object in the world.</param>
/// <param name="Offset">The offset in canvas units.</param>
/// <param name="ShowHighlightVfx">Whether a ring appears first, and the hand a moment later.</param>
public sealed record TutorialHighlightViewData(
    Transform ElementToPointTo, Vector2 Offset, bool MirrorX, bool MirrorY, float RotationDegrees, bool ShowHighlightVfx) : IUiData;

/// <summary>A hand that taps on a target or pulls at it.</summary>
public sealed class TutorialHighlightView : PointingHandView
{
    private const float HandSize = 220;

    [UiRef] public Rectangle HighlightVfx = null!;
    public float HandPointerDelay = 0.3f;

    private TutorialHighlightViewData? _data;
    private double _handComesAt;

    protected override Vector2?[] Points => [PlaceOf(_data?.ElementToPointTo)];

    public override void SetInitialData(IUiData? data)
    {
        _data = (TutorialHighlightViewData)data!;
        _handComesAt = Time.Now + (_data.ShowHighlightVfx ? HandPointerDelay : 0);
        HandTransform.LocalRotation = Rotation.Euler(0, 0, _data.RotationDegrees);
        AlignToTargetTransform(0);
    }

    protected override void AlignToTargetTransform(float deltaTime)
    {
        if (_data == null)
            return;
        var anchor = PlaceOf(_data.ElementToPointTo);
        // Near the right or lower edge the hand is mirrored, because it would otherwise be outside the window.
        var room = ScreenSpaceUtil.GetVirtualCameraSpaceSize(Canvas) / 2 - new Vector2(HandSize);
        HandTransform.LocalScale =
            new Vector3(_data.MirrorX || anchor?.X > room.X ? -1 : 1, _data.MirrorY || anchor?.Y < -room.Y ? -1 : 1, 1);
        Put(HighlightVfx, _data.ShowHighlightVfx ? anchor : null);
        Put(HandTransform, Time.Now >= _handComesAt ? anchor + _data.Offset : null);
    }
}
