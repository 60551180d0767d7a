namespace Pallmere.Engine.Canvas.Lists;

/// <summary>What a long list knows about one entry. All lengths are measured along the list, from its first entry on.</summary>
internal sealed class ListItem(IDynamicListElement element)
{
    private const float SlowSpeed = 10;

    private float _velocity;

    public IDynamicListElement Element { get; } = element;

    public Rectangle? View { get; set; }

    public int Index { get; set; } = -1;

    public float Start { get; set; }

    /// <summary>The measured or estimated size; 0 until it is first needed.</summary>
    public float Size { get; set; }

    /// <summary>How far the view still is from <see cref="Start"/>.</summary>
    public float Lag { get; set; }

    /// <summary>Whether the player has seen the entry's view, which then keeps its place when things change around it.</summary>
    public bool IsPlaced { get; set; }

    public bool IsAnimating { get; set; }

    /// <summary>Seconds until the entry starts to move.</summary>
    public float Delay { get; set; }

    public bool IsKeptAtFront { get; set; }

    public Action<IDynamicListElement, Rectangle?>? OnElementMoved { get; set; }

    public Action<IDynamicListElement, Rectangle?>? OnElementReachedTarget { get; set; }

    /// <summary>Returns false when the entry has arrived.</summary>
    public bool UpdateStep(ItemAnimationProperties motion, float seconds)
    {
        if (View == null)
            return false;
        var distance = MathF.Abs(Lag);
        var direction = -MathF.Sign(Lag);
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

    /// <summary>Returns the new speed; positive speeds lead towards the target.</summary>
    private static float Seek(ItemAnimationProperties motion, float distance, float speed, float seconds)
    {
        if (speed > 0 && distance / speed <= speed / motion.Acceleration + 0.1f)
            return Math.Max(0, speed - motion.Acceleration * seconds);
        return speed + Math.Clamp(motion.TargetVelocity - speed, 0, motion.Acceleration) * seconds;
    }
}
