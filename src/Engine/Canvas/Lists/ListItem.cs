namespace Pallmere.Engine.Canvas.Lists;

/// <summary>What a long list knows of one entry. All lengths run along the list, from its first entry on.</summary>
internal sealed class ListItem(IDynamicListElement element)
{
    private const float SlowSpeed = 10;

    private float _velocity;

    public IDynamicListElement Element { get; } = element;

    public Rectangle? View { get; set; }

    public int Index { get; set; } = -1;

    public float Start { get; set; }

    /// <summary>Measured or estimated; 0 until it is asked for.</summary>
    public float Size { get; set; }

    /// <summary>How far the view still is from <see cref="Start"/>.</summary>
    public float Lag { get; set; }

    /// <summary>The player has seen its view: when things change around it, it can be kept there.</summary>
    public bool IsPlaced { get; set; }

    public bool IsAnimating { get; set; }

    /// <summary>Seconds until it sets out.</summary>
    public float Delay { get; set; }

    public bool IsKeptAtFront { get; set; }

    public Action<IDynamicListElement, Rectangle?>? OnElementMoved { get; set; }

    public Action<IDynamicListElement, Rectangle?>? OnElementReachedTarget { get; set; }

    /// <summary>False when it has arrived.</summary>
    public bool UpdateStep(ItemAnimationProperties motion, float seconds)
    {
        if (View == null)
            return false;
        var (distance, direction) = (MathF.Abs(Lag), -MathF.Sign(Lag));
        if (Delay > 0)
        {
            Delay -= seconds;
            _velocity *= MathF.Pow(1 - motion.SeekTimeVelocityFriction, seconds);
            Lag += _velocity * seconds;
            return true;
        }

        var isSnapping = distance < motion.SnapDistance && MathF.Abs(_velocity) < SlowSpeed;
        _velocity = isSnapping ? 0 : direction * Seek(motion, distance, _velocity * direction, seconds);
        var step = (isSnapping ? motion.SnapSpeed : _velocity * direction) * seconds;
        Lag += direction * step;
        return step < distance;
    }

    public void FinishAnimation()
    {
        var reached = OnElementReachedTarget;
        IsAnimating = false;
        IsKeptAtFront = false;
        Delay = 0;
        Lag = 0;
        _velocity = 0;
        OnElementMoved = OnElementReachedTarget = null;
        reached?.Invoke(Element, null);
    }

    /// <summary>Speeds count towards the target.</summary>
    private static float Seek(ItemAnimationProperties motion, float distance, float speed, float seconds)
    {
        if (speed > 0 && distance / speed <= speed / motion.Acceleration + 0.1f)
            return Math.Max(0, speed - motion.Acceleration * seconds);
        return speed + Math.Clamp(motion.TargetVelocity - speed, 0, motion.Acceleration) * seconds;
    }
}
