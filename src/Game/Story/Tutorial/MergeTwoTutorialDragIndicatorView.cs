namespace Pallmere.Game.Story;

/// <summary>A hand that taps on a place, or repeatedly moves from one place to another.</summary>
public sealed class MergeTwoTutorialDragIndicatorView : PointingHandView
{
    private const float SecondsOnTheWay = 1;

    [UiRef] public AnimatorLight HandAnimator = null!;
    public float DragStartDuration = 0.5f;
    public float MoveDuration = 0.5f;
    public float ReleaseDuration = 0.5f;

    private TutorialHighlightViewData? _data;
    private double _since;

    public enum InteractionType
    {
        None = 0,
        Tap = 1,
        Drag = 2,
    }

    public Vector2? StartPoint => PlaceOf(_data?.ElementToPointTo) + _data?.StartOffset;

    /// <summary>
    /// The end of the movement, or null for a tap. Without a second element, the target's offset from the first one is used.
    /// </summary>
    public Vector2? EndPoint =>
        _data?.InteractionType == InteractionType.Drag
            ? PlaceOf(_data.ElementToDragTo ?? _data.ElementToPointTo) + _data.TargetOffset
            : null;

    protected override Vector2?[] Points => [StartPoint, EndPoint];

    public override void SetInitialData(IUiData? data)
    {
        _data = (TutorialHighlightViewData)data!;
        _since = Time.Now;
        HandTransform.LocalRotation = Rotation.Euler(0, 0, _data.RotationDegrees);
        AlignToTargetTransform(0);
    }

    // The position is calculated from the time and not with a tween, because both ends can move.
    protected override void AlignToTargetTransform(float deltaTime)
    {
        if (StartPoint is not { } start || EndPoint is not { } end)
        {
            Show(StartPoint, _data?.InteractionType == InteractionType.Tap ? "Tap" : "Empty");
            return;
        }

        var held = DragStartDuration + SecondsOnTheWay + MoveDuration;
        var time = (float)(Time.Now - _since) % (held + ReleaseDuration);
        var share = Eases.OutQuad(Math.Clamp((time - DragStartDuration) / SecondsOnTheWay, 0, 1));
        Show(Vector2.Lerp(start, end, share), time < held ? "Drag" : "Empty");
    }

    private void Show(Vector2? place, string state)
    {
        Put(HandTransform, place);
        if (HandAnimator.AnimationState != state)
            HandAnimator.SetAnimationStateImmediately(state);
    }

    public sealed record TutorialHighlightViewData(
        InteractionType InteractionType, Transform ElementToPointTo, Vector2 StartOffset, Transform? ElementToDragTo, Vector2 TargetOffset,
        float RotationDegrees = 0) : IUiData;
}
