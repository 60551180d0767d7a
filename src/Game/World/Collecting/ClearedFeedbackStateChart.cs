namespace Pallmere.Game.World;

/// <summary>
/// Shows how an object disappears after it was cleared. The animation uses a copy of the model, since the object itself is removed at once.
/// </summary>
public sealed class ClearedFeedbackStateChart() : BaseActionStateChart("ClearedFeedbackState")
{
    private const float FallSeconds = 1.05f;
    private const float ShrinkSeconds = 0.3f;

    private static readonly KeyCurve Fall = KeyCurve.Smooth((0, 0), (0.35f, 16), (0.7f, 86), (0.78f, 80), (0.86f, 86), (1, 86));
    private static readonly KeyCurve Lie = KeyCurve.Linear((0, 1), (0.8f, 1), (1, 0.01f));
    private static readonly KeyCurve Shrink = KeyCurve.Smooth((0, 1), (0.3f, 1.18f), (1, 0.01f));

    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;

    /// <summary>Whether the object falls over, away from the farmer. Other objects grow for a moment and disappear.</summary>
    public bool Falls { get; init; }

    protected override void Act()
    {
        if (WorldObject.LoadedView is not { } view)
            return;
        var remains = CopyOf(view);
        view.ActiveSelf = false;
        var away = Transform.Position - (GameWorldReferenceService.PlayerCharacter?.Transform.Position ?? default);
        var heading = Rotation.Euler(0, float.RadiansToDegrees(MathF.Atan2(away.X, away.Z)), 0);
        var hinge = heading.Rotate(Vector3.UnitX);
        Tween.Value(0, 1, Falls ? FallSeconds : ShrinkSeconds, Show).With(Eases.Linear).For(remains).Then(remains.Destroy).Play();

        void Show(float share)
        {
            remains.Transform.LocalScale = new Vector3((Falls ? Lie : Shrink).At(share));
            if (Falls)
                remains.Transform.Rotation = Quaternion.CreateFromAxisAngle(hinge, float.DegreesToRadians(Fall.At(share)));
        }
    }

    private SceneObject CopyOf(SceneObject view)
    {
        var copy = new SceneObject("Remains", GameWorldReferenceService.InteractableRoot.SceneObject);
        copy.Transform.Position = Transform.Position;
        foreach (var original in view.GetAllInChildren<MeshRenderer>())
        {
            var piece = new SceneObject(original.SceneObject.Name, copy);
            piece.Transform.Set(original.Transform.Position, original.Transform.Rotation);
            piece.Add(new MeshRenderer { Mesh = original.Mesh, Material = original.Material });
        }

        return copy;
    }
}
