namespace Pallmere.Game.Hud;

/// <summary>
/// One step of an icon's flight. Distances are in canvas units; over the time of the step, its curves tell which share of them is covered.
/// </summary>
public sealed class ItemAnimation : Component
{
    /// <summary>How long an icon still corrects its way. A button of the HUD that has just appeared isn't in its place yet.</summary>
    private const float AimSeconds = 0.1f;

    private static readonly KeyCurve Straight = KeyCurve.Linear((0, 0), (1, 1));

    public EType Type;
    public float Duration;
    public KeyCurve NormalizedCurveX = Straight;
    public KeyCurve NormalizedCurveY = Straight;

    /// <summary>The distance to fly. If the angle is random, X is the radius.</summary>
    public Vector2 Distance;
    public Vector2 MinDistance;
    public bool RandomFlipX;
    public bool RandomFlipY;

    /// <summary>The greatest random difference from the distance.</summary>
    public Vector2 DistanceVariation;

    /// <summary>The state that the animator of the icon plays meanwhile.</summary>
    public string AnimatorState = "";

    [UiRef(Optional = true, Own = true)] private readonly SimpleUiAnimation? _simpleUiAnimation = null;
    private float _currentTime;
    private Vector2 _way;
    private Vector2 _last;
    private Vector2 _scatter;

    public enum EType
    {
        MoveRelative = 0,
        FlyToTarget = 1,
        Pause = 2,
        StartAnimator = 3,
        RandomAngleMovement = 4,
        MoveRelativeRandom = 5,
        StartSimpleUiAnimation = 6,
    }

    public void InitAnimation(MovingItemResource item)
    {
        _currentTime = 0;
        _last = Vector2.Zero;
        _way = Vector2.Zero;
        _scatter = new Vector2(Luck.Dice.Range(-1, 1), Luck.Dice.Range(-1, 1)) * DistanceVariation;
        if (ChooseWay(item) is { } way)
            _way = way + _scatter;
        else
            item.PlayNoTargetAnimationAndDestroy();
    }

    public (bool IsRunning, Vector2 Move) EvaluateAnimation(float deltaTime, MovingItemResource item)
    {
        _currentTime += deltaTime;
        var isRunning = _currentTime < Duration;
        switch (Type)
        {
            case EType.StartAnimator:
                item.Image.Get<Animator>()!.Play(AnimatorState);
                return default;
            case EType.StartSimpleUiAnimation:
                _simpleUiAnimation!.Play(backwards: false);
                return default;
            case EType.Pause:
                return (isRunning, Vector2.Zero);
            case EType.FlyToTarget when !isRunning:
                // The target may be another one than at the start of the flight.
                item.FindTarget()?.OnSourceArrived(item);
                break;
            case EType.FlyToTarget when _currentTime < AimSeconds && WayToTarget(item) is { } rest:
                _way = _last + rest + _scatter;
                break;
        }

        return (isRunning, GetPosition(isRunning ? _currentTime / Duration : 1));
    }

    public void StopRunningAnimation() => _simpleUiAnimation?.Stop(reset: true);

    private static Vector2? WayToTarget(MovingItemResource item)
    {
        var canvas = item.SceneObject.GetInParents<UiCanvas>()!;
        var rectangle = (Rectangle)item.Transform;
        var middle = ScreenSpaceUtil.RectTransformToVirtualCameraSpace(rectangle, canvas, Vector2.Zero);
        return item.FindTarget()?.GetSourceOffset(canvas, new Rect(middle - rectangle.Size / 2, rectangle.Size));
    }

    private static float Draw(float from, float to, bool flips) => Luck.Dice.Range(from, to) * (flips && Luck.Dice.Chance(0.5f) ? -1 : 1);

    private Vector2? ChooseWay(MovingItemResource item) => Type switch
    {
        EType.FlyToTarget => WayToTarget(item),
        EType.RandomAngleMovement => Vector2.Transform(new Vector2(Distance.X, 0), Matrix3x2.CreateRotation(Luck.Dice.Range(0, MathF.Tau))),
        EType.MoveRelativeRandom => new Vector2(Draw(MinDistance.X, Distance.X, RandomFlipX), Draw(MinDistance.Y, Distance.Y, RandomFlipY)),
        _ => Distance,
    };

    /// <returns>The move since the last call.</returns>
    private Vector2 GetPosition(float normalizedTime)
    {
        var before = _last;
        _last = new Vector2(NormalizedCurveX.At(normalizedTime), NormalizedCurveY.At(normalizedTime)) * _way;
        return _last - before;
    }
}
