namespace Pallmere.Game.Player;

/// <summary>The avatars as screens show them. Each has its animator, wardrobe, gaze and tools on its root.</summary>
public sealed class ScreenFigures : ConfiguredAsset
{
    public required Template Female { get; init; }

    public required Template Male { get; init; }
}

/// <summary>
/// Shows the player's avatar: fitted into its element on a screen, at life size anywhere else. A drag detector beside it turns it.
/// </summary>
[ForElement("Model")]
public sealed class PlayerVisualizationView : Component, IResizeObserver
{
    public const float FacingThePlayer = 168;

    /// <summary>In the figure's own units, from each of the two to the middle.</summary>
    private const float SideBySide = 0.45f;

    public bool DisableRotation;
    public bool ShowBothGenders;
    public float LookAtDuration = 2;

    /// <summary>In the figure's own units: the gaze goes to a point before the screen.</summary>
    public Vector3 LookAtOffset = new(0, 0, -5);

    [Install] private readonly ScreenFigures _templates = null!;
    private (float Bottom, float Top) _framing = (-0.05f, 1.9f);
    private Key _previewStyleOverride;

    public SceneObject FemalePlayer => field ??= AddFigure(_templates.Female);

    public SceneObject MalePlayer => field ??= AddFigure(_templates.Male);

    private SceneObject Stand => field ??= new SceneObject("Figures", SceneObject, new Transform());

    private SceneObject[] Figures => [FemalePlayer, MalePlayer];

    private IEnumerable<SceneObject> Shown => Figures.Where(static figure => figure.ActiveSelf);

    /// <param name="customization">What to wear.</param>
    /// <param name="previewStyleOverride">An item of the set that is to be shown off, or none.</param>
    public void OpenView(ZonePlayerCustomizationState customization, Key previewStyleOverride = Key.None)
    {
        _previewStyleOverride = previewStyleOverride;
        if (!DisableRotation)
            Array.ForEach(Figures, ResetRotation);
        UpdatePlayerVisualization(customization, updateBoth: true);
    }

    /// <summary>The hidden figure is dressed only if both are to be updated.</summary>
    public void UpdatePlayerVisualization(ZonePlayerCustomizationState customization, bool updateBoth)
    {
        foreach (var figure in Figures)
        {
            var wardrobe = figure.Get<CharacterCustomizationView>()!;
            figure.ActiveSelf = ShowBothGenders || wardrobe.IsFemale == customization.IsFemale;
            figure.Transform.LocalPosition = new Vector3(!ShowBothGenders ? 0 : wardrobe.IsFemale ? -SideBySide : SideBySide, 0, 0);
            if (updateBoth || figure.ActiveSelf)
                wardrobe.ApplyCustomizationSet(customization, _previewStyleOverride);
        }

        OnResized();
    }

    /// <summary>The heights of the figure that are to lie on the element's edges.</summary>
    public void Frame(float bottom, float top)
    {
        _framing = (bottom, top);
        OnResized();
    }

    // By a fixed height, not by the model's bounds: the figure would shrink whenever it puts on a hat.
    public void OnResized()
    {
        if (Transform is not Rectangle { Rect: var room } || room.Size.Y <= 0)
            return;
        var scale = room.Size.Y / (_framing.Top - _framing.Bottom);
        Stand.Transform.LocalScale = new Vector3(scale);
        Stand.Transform.LocalPosition = new Vector3(room.Center.X, room.Center.Y - scale * (_framing.Bottom + _framing.Top) / 2, 0);
    }

    public void LookAt(Transform target)
    {
        var place = target.Position + LookAtOffset * Stand.Transform.Scale;
        foreach (var figure in Shown)
            figure.Get<LookAtTargetController>()!.LookAtTargetForDuration(null, place, LookAtDuration);
    }

    public void ClearLookAtTarget() => Array.ForEach(Figures, static figure => figure.Get<LookAtTargetController>()!.ClearTarget());

    /// <summary>Degrees.</summary>
    public void RotateCharacter(float angle)
    {
        if (!DisableRotation)
            Array.ForEach(Figures, figure => figure.Transform.LocalRotation *= Rotation.Euler(0, angle, 0));
    }

    public void TriggerActivity(int activity) =>
        ForShown<Animator>(animator => animator.SetInteger(MovementLayerData.ActivityHash, activity));

    public void TriggerVariant(int variant) => ForShown<Animator>(animator => animator.SetInteger(MovementLayerData.VariantHash, variant));

    public void SetMoveSpeed(float speed)
    {
        TriggerActivity(0);
        ForShown<Animator>(animator => animator.SetFloat(MovementLayerData.ForwardHash, speed));
    }

    public void ActivateTool(Key tool) => ForShown<AiAgentView>(view => view.ActivateTool(tool));

    public void DeactivateTool(Key tool) => ForShown<AiAgentView>(view => view.DeactivateTool(tool));

    protected override void OnEnabled() => Get<DragDetector>()?.OnDragAction += OnDrag;

    protected override void OnDisabled() => Get<DragDetector>()?.OnDragAction -= OnDrag;

    private static void ResetRotation(SceneObject figure) => figure.Transform.LocalRotation = Rotation.Euler(0, FacingThePlayer, 0);

    private void OnDrag(PointerData pointer) => RotateCharacter(-pointer.Delta.X);

    private void ForShown<T>(Action<T> act)
        where T : class
    {
        foreach (var figure in Shown)
            act(figure.Get<T>()!);
    }

    private SceneObject AddFigure(Template template)
    {
        var figure = template.Instantiate(Stand);
        // An element from a pool is not on the screens' layer, and the world's camera would see a giant.
        figure.SetLayerOfSubtree(Transform is Rectangle ? Layers.UI : SceneObject.Layer);
        ResetRotation(figure);
        return figure;
    }
}
