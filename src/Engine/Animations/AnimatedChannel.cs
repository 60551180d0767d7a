namespace Pallmere.Engine.Animations;

/// <summary>One value of one object that an animator moves in any of its states.</summary>
internal sealed class AnimatedChannel
{
    private readonly SceneObject _target;
    private readonly string _name;
    private readonly AnimatedValue _value;
    private readonly Vector3 _rest;
    private KeyCurve? _curve;
    private float _from;
    private float _now;

    private AnimatedChannel(SceneObject target, string name, AnimatedValue value)
    {
        _target = target;
        _name = name;
        _value = value;
        _now = RestOf(value);
        var place = target.Transform;
        _rest = value switch
        {
            AnimatedValue.X or AnimatedValue.Y or AnimatedValue.Z => place.LocalPosition,
            AnimatedValue.Scale => place.LocalScale,
            _ => place.LocalEulerAngles,
        };
    }

    /// <summary>Adds a channel for each value that the clip moves, unless the list has it already.</summary>
    public static void Collect(Component animator, AnimationClip clip, List<AnimatedChannel> channels)
    {
        foreach (var track in clip.Tracks)
        {
            if (!channels.Exists(channel => channel._value == track.Value && channel._name == track.Target))
                channels.Add(new AnimatedChannel(FindTarget(animator, track.Target), track.Target, track.Value));
        }
    }

    public void Begin(AnimationClip clip)
    {
        _from = _now;
        _curve = null;
        foreach (var track in clip.Tracks)
        {
            if (track.Value == _value && track.Target == _name)
                _curve = track.Curve;
        }
    }

    /// <param name="time">The moment of the clip, in seconds.</param>
    /// <param name="share">How far the clip has replaced what played before, from 0 to 1.</param>
    public void Show(float time, float share)
    {
        var goal = _curve?.At(time) ?? RestOf(_value);
        Write(_from + (goal - _from) * share);
    }

    private static float RestOf(AnimatedValue value) => value is AnimatedValue.Scale or AnimatedValue.Alpha ? 1 : 0;

    private static SceneObject FindTarget(Component animator, string name) =>
        name == "" ? animator.SceneObject
        : animator.SceneObject.Find(name)
            ?? throw new InvalidOperationException($"\"{animator.SceneObject.Name}\" has no \"{name}\" to animate.");

    private void Write(float value)
    {
        if (value == _now)
            return;
        _now = value;
        var place = _target.Transform;
        switch (_value)
        {
            case AnimatedValue.X or AnimatedValue.Y when place is Rectangle element:
                element.Nudge = _value == AnimatedValue.X ? element.Nudge with { X = value } : element.Nudge with { Y = value };
                break;
            case AnimatedValue.X or AnimatedValue.Y or AnimatedValue.Z:
                place.LocalPosition = With(place.LocalPosition, _value - AnimatedValue.X);
                break;
            case AnimatedValue.Scale:
                place.LocalScale = _rest * value;
                break;
            case AnimatedValue.Alpha:
                (_target.Get<CanvasGroup>() ?? _target.Add(new CanvasGroup())).Alpha = value;
                break;
            default:
                place.LocalEulerAngles = With(place.LocalEulerAngles, _value - AnimatedValue.TurnX);
                break;
        }

        Vector3 With(Vector3 vector, int axis)
        {
            vector[axis] = _rest[axis] + value;
            return vector;
        }
    }
}
