/*
 * Places one effect instance and plays it through its main particle system. Restart stores the
 * settings of a request, positions the object and starts playback; after that Tick keeps it on its
 * reference if it follows one. The end of the particle system sets IsFinished, which the service
 * polls, and only the next Restart resets it.
 */
namespace Pallmere.Game.World;

/// <summary>One playing effect. The service creates, updates and reuses it.</summary>
public sealed class VisualEffectView : Component
{
    private ParticleSystem? _particleSystem;
    private bool _followTransform;
    private bool _useRotation;
    private bool _useScale;
    private bool _applyToChildren = true;
    private Transform? _referenceTransform;
    private TransformFallback _fallbackReferenceTransform;
    private Vector3 _positionOffset;
    private Vector3 _rotationOffset;
    private float _localScale = 1;

    public bool IsFinished { get; private set; }

    /// <summary>Returns the main particle system, or null if the view was never active.</summary>
    public ParticleSystem? GetParticleSystem() => _particleSystem;

    public void Restart(
        Transform? referenceTransform, TransformFallback fallbackReferenceTransform, Vector3 positionOffset, Vector3 rotationOffset,
        float localScale, int layer, bool useRotation, bool useScale, bool followTransform, bool applyToChildren, bool playSounds)
    {
        _referenceTransform = referenceTransform;
        _fallbackReferenceTransform = fallbackReferenceTransform;
        _positionOffset = positionOffset;
        _rotationOffset = rotationOffset;
        _localScale = localScale;
        _useRotation = useRotation;
        _useScale = useScale;
        _followTransform = followTransform;
        _applyToChildren = applyToChildren;
        IsFinished = false;
        SceneObject.Layer = layer;
        // Comes before playback, so that the first particles appear at the new place and not where
        // the instance was last used.
        ApplyTransform();
        _particleSystem?.Play(applyToChildren);
        if (!playSounds)
            return;
        foreach (var source in SceneObject.Components.OfType<AudioSource>())
            source.Play();
    }

    public void Tick()
    {
        if (_followTransform)
            ApplyTransform();
    }

    public void Stop() => _particleSystem?.Stop(_applyToChildren);

    public void Clear() => _particleSystem?.Clear(_applyToChildren);

    protected override void OnCreated()
    {
        // An effect with particle systems only on its children still needs one on its root, which starts them and reports their end.
        _particleSystem = Get<ParticleSystem>() ?? SceneObject.Add(new ParticleSystem { PlaysOnEnable = false });
        // A looping system wouldn't end by itself, and the effect would never count as finished.
        _particleSystem.Loops = false;
        _particleSystem.Finished += () => IsFinished = true;
    }

    private void ApplyTransform()
    {
        // If the reference is missing or destroyed, the stored fallback takes its place, so a
        // following effect then goes to the position held there.
        var anchor = _referenceTransform?.SceneObject.IsAlive() == true
            ? TransformFallback.Of(_referenceTransform) : _fallbackReferenceTransform;
        // The matrix turns and scales the offset without moving it. With no reference the fallback
        // is zero and identity, so an offset of (3, 0, 2) is itself the world position.
        Transform.Position = anchor.Position + Vector3.TransformNormal(_positionOffset, anchor.LocalToWorld);
        if (_useRotation)
            Transform.Rotation = anchor.Rotation * Rotation.Euler(_rotationOffset);
        // Uses the reference's local scale, not its scale in the world: (2, 2, 2) with a factor of
        // 0.5 gives (1, 1, 1).
        if (_useScale)
            Transform.LocalScale = anchor.LocalScale * _localScale;
    }
}
