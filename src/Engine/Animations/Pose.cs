namespace Pallmere.Engine.Animations;

/// <summary>
/// How the bones below an animator differ from their rest. Several calls for one bone add up. Bones that the body lacks are ignored, so one
/// clip serves many bodies.
/// </summary>
public sealed class Pose
{
    private readonly SceneObject _body;
    private readonly Dictionary<string, Bone?> _byName = [];
    private readonly List<Bone> _bones = [];
    private float _weight;

    internal Pose(SceneObject body) => _body = body;

    /// <summary>Turns a bone by degrees: x tips it forwards, y turns it to the right, z leans it to the left.</summary>
    public Pose Turn(string bone, float x, float y = 0, float z = 0) => Turn(bone, Rotation.Euler(x, y, z));

    public Pose Turn(string bone, Quaternion rotation)
    {
        // Rotations are kept as an axis whose length is the angle, so that they can be added and mixed without ever flipping over.
        var axis = new Vector3(rotation.X, rotation.Y, rotation.Z) * MathF.CopySign(1, rotation.W);
        return Add(bone, axis.Normalized() * float.RadiansToDegrees(2 * MathF.Atan2(axis.Length(), Math.Abs(rotation.W))), default);
    }

    public Pose Move(string bone, float x, float y, float z) => Add(bone, default, new Vector3(x, y, z));

    internal void Mix(AnimationClip clip, float time, float weight)
    {
        _weight = weight;
        if (weight > 0)
            clip.Movement?.Invoke(this, time);
    }

    /// <summary>Ends the mix of a state's pose. The share tells how far this state has taken over from the last one.</summary>
    internal void TakeAsState(float share)
    {
        foreach (var bone in _bones)
            bone.Shown = bone.OfState = Offset.Lerp(bone.Before, bone.TakeMix() ?? default, share);
    }

    /// <summary>Ends the mix of a layer's pose, which replaces the state's pose on the bones that it names.</summary>
    internal void TakeAsLayer(float weight)
    {
        foreach (var bone in _bones)
        {
            if (bone.TakeMix() is { } mix)
                bone.Shown = Offset.Lerp(bone.Shown, mix, weight);
        }
    }

    internal void BeginFade()
    {
        foreach (var bone in _bones)
            bone.Before = bone.OfState;
    }

    internal void Show()
    {
        foreach (var bone in _bones)
        {
            bone.Transform.LocalRotation = bone.RestRotation * Rotation.AngleAxis(bone.Shown.Degrees.Length(), bone.Shown.Degrees);
            bone.Transform.LocalPosition = bone.RestPosition + bone.Shown.Shift;
        }
    }

    private Pose Add(string name, Vector3 degrees, Vector3 shift)
    {
        if (!_byName.TryGetValue(name, out var bone))
        {
            _byName[name] = bone = _body.Find(name) is { } found ? new Bone(found.Transform) : null;
            if (bone != null)
                _bones.Add(bone);
        }

        var (turned, shifted) = bone?.Mix ?? default;
        bone?.Mix = new Offset(turned + degrees * _weight, shifted + shift * _weight);
        return this;
    }

    private readonly record struct Offset(Vector3 Degrees, Vector3 Shift)
    {
        public static Offset Lerp(Offset from, Offset to, float share) =>
            new(Vector3.Lerp(from.Degrees, to.Degrees, share), Vector3.Lerp(from.Shift, to.Shift, share));
    }

    private sealed class Bone(Transform transform)
    {
        public readonly Transform Transform = transform;
        public readonly Quaternion RestRotation = transform.LocalRotation;
        public readonly Vector3 RestPosition = transform.LocalPosition;
        public Offset? Mix;
        public Offset Before;
        public Offset OfState;
        public Offset Shown;

        public Offset? TakeMix()
        {
            var mix = Mix;
            Mix = null;
            return mix;
        }
    }
}
