namespace Pallmere.Shared.Characters;

/// <summary>
/// Turns one bone towards a target after the animation has posed it, for example a head that follows a passer-by. The limits turn with the
/// body, because they apply in the space of the bone's parent.
/// </summary>
public sealed class LimitedLookAtConstraint : Component
{
    public const float Tolerance = 0.0001f;

    private Quaternion _lastLocalRotation = Quaternion.Identity;
    private float _rotationVelocity;
    private float _currentWeight;
    private float _weighVelocity;

    /// <summary>The strength of the constraint: 0 keeps the animation, 1 replaces it.</summary>
    public float Weight { get; set; } = 1;

    public bool HasTarget { get; set; }

    public Transform? Target { get; set; }

    /// <summary>The point to look at in the target's space, or in the world if there is no target.</summary>
    public Vector3 TargetOffset { get; set; }

    /// <summary>
    /// The rotation from the rest orientation to the bone's own, because a bone's forward axis may not be where it looks.
    /// </summary>
    public Quaternion RotationOffset { get; set; } = Quaternion.Identity;

    /// <summary>The centre of the allowed range, in the parent's space.</summary>
    public Quaternion RestRotationOffset { get; set; } = Quaternion.Identity;

    /// <summary>The size of the allowed range in degrees. 360 in x and y allows every direction.</summary>
    public float XAngleLimit { get; set; } = 90;

    /// <inheritdoc cref="XAngleLimit"/>
    public float YAngleLimit { get; set; } = 90;

    /// <inheritdoc cref="XAngleLimit"/>
    public float ZAngleLimit { get; set; }

    /// <summary>Seconds in which the bone follows the target; 0 follows at once.</summary>
    public float Damping { get; set; }

    public Vector3 TargetPosition => HasTarget && Target?.SceneObject.IsAlive() == true ? Target.ToWorldPoint(TargetOffset) : TargetOffset;

    public Vector3 TargetDirection => (TargetPosition - Transform.Position).Normalized();

    public Quaternion RestRotation
    {
        get => ParentRotation * RestRotationOffset;
        set
        {
            RestRotationOffset = Quaternion.Inverse(ParentRotation) * value;
            RotationOffset = Quaternion.Inverse(RestRotationOffset) * Transform.LocalRotation;
        }
    }

    public Quaternion LocalNeutralRotation => RestRotationOffset * RotationOffset;

    public Quaternion LookAtRotation => Transform.Rotation * Quaternion.Inverse(RotationOffset);

    private Quaternion ParentRotation => SceneObject.Parent?.Transform.Rotation ?? Quaternion.Identity;

    /// <summary>Makes the direction to the target the rest orientation. The bone must look at its target first.</summary>
    public void ResetRestRotation() => RestRotation = Rotation.Look(TargetDirection);

    /// <summary>Runs once in each frame, after the animation.</summary>
    public void UpdateConstraintAtRuntime(float deltaTime)
    {
        _currentWeight = CalculateWeight(deltaTime);
        if (_currentWeight == 0)
            return;
        var animated = Transform.LocalRotation;
        var wanted = Damp(CalculateLocalTargetRotation(animated), deltaTime);
        if (wanted == default)
            wanted = Quaternion.Identity;
        _lastLocalRotation = wanted;
        Transform.LocalRotation = Quaternion.Lerp(animated, wanted, Math.Clamp(_currentWeight, 0, 1));
    }

    /// <summary>Turns the bone from its neutral pose, without damping.</summary>
    public void UpdateConstraintInEditor()
    {
        _currentWeight = HasTarget ? Weight : 0;
        if (_currentWeight == 0)
            return;
        var neutral = LocalNeutralRotation;
        Transform.LocalRotation = Quaternion.Lerp(neutral, CalculateLocalTargetRotation(neutral), _currentWeight);
    }

    public float CalculateWeight(float deltaTime)
    {
        var target = HasTarget ? Weight : 0;
        return Damping == 0 || MathF.Abs(_currentWeight - target) < Tolerance
            ? target
            : Smoothing.Step(_currentWeight, target, ref _weighVelocity, Damping, deltaTime);
    }

    public Quaternion CalculateLocalTargetRotation(Quaternion fallback)
    {
        if (!HasTarget)
            return fallback;
        var local = Quaternion.Inverse(ParentRotation) * Rotation.Look(TargetDirection);
        if (XAngleLimit < 360 || YAngleLimit < 360)
        {
            var angles = (Quaternion.Inverse(RestRotationOffset) * local).ToEuler();
            local = RestRotationOffset * Rotation.Euler(
                Limit(angles.X, XAngleLimit), Limit(angles.Y, YAngleLimit), Limit(angles.Z, ZAngleLimit));
        }

        return local * RotationOffset;
    }

    protected override void OnEnabled()
    {
        _lastLocalRotation = Transform.LocalRotation;
        _currentWeight = 0;
    }

    private static float Limit(float angle, float range) => Math.Clamp(angle >= 180 ? angle - 360 : angle, -range / 2, range / 2);

    /// <summary>Approaches the wanted rotation along the shortest arc, more and more slowly.</summary>
    private Quaternion Damp(Quaternion wanted, float deltaTime)
    {
        var angle = Rotation.Angle(wanted, _lastLocalRotation);
        if (angle <= Tolerance || Damping <= 0)
            return wanted;
        var left = Smoothing.Step(angle, 0, ref _rotationVelocity, Damping, deltaTime);
        return Quaternion.Slerp(wanted, _lastLocalRotation, Math.Clamp(left / angle, 0, 1));
    }
}
