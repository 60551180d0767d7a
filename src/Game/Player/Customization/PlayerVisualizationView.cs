namespace Pallmere.Game.Player;

/// <summary>
/// Shows the player's avatar. On a screen it is fitted into its element, and elsewhere it has its real size. If the object has a drag
/// detector, dragging turns the avatar.
/// </summary>
[ForElement("Model")]
public sealed class PlayerVisualizationView : Component, IResizeObserver
{
    public const float FacingThePlayer = 168;

    /// <summary>The distance of each of the two figures from the middle, in the figure's own units.</summary>
    private const float SideBySide = 0.45f;

    public bool DisableRotation;
    public bool ShowBothGenders;
    public float LookAtDuration = 2;

    /// <summary>
    /// The offset from a target to the point that the figure looks at, in the figure's own units. The point is in front of the screen.
    /// </summary>
    public Vector3 LookAtOffset = new(0, 0, -5);

    [Install] private readonly ScreenFigures _templates = null!;
    private (float Bottom, float Top) _framing = (-0.05f, 1.9f);
    private Key _previewStyleOverride;

    public SceneObject FemalePlayer => field ??= AddFigure(_templates.Female);

    public SceneObject MalePlayer => field ??= AddFigure(_templates.Male);

    private SceneObject Stand => field ??= new SceneObject("Figures", SceneObject, new Transform());

    private SceneObject[] Figures => [FemalePlayer, MalePlayer];

    private IEnumerable<SceneObject> Shown => Figures.Where(static figure => figure.ActiveSelf);

    /// <param name="customization">The clothes to wear.</param>
    /// <param name="previewStyleOverride">The item of the set that is previewed, or none.</param>
    public void OpenView(ZonePlayerCustomizationState customization, Key previewStyleOverride = Key.None)
    {
        _previewStyleOverride = previewStyleOverride;
        if (!DisableRotation)
            Array.ForEach(Figures, ResetRotation);
        UpdatePlayerVisualization(customization, updateBoth: true);
    }

    /// <summary>Dresses the visible figure, and the hidden one only if both should be updated.</summary>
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

    /// <summary>Sets the heights of the figure that are at the lower and upper edge of the element.</summary>
    public void Frame(float bottom, float top)
    {
        _framing = (bottom, top);
        OnResized();
    }

    // Fits the figure by a fixed height. With the model's bounds, it would become smaller whenever it wears a hat.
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

    /// <summary>Turns the figure by an angle in degrees.</summary>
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
        // A reused element isn't on the layer of the screens, so the world's camera would draw the figure as a giant.
        figure.SetLayerOfSubtree(Transform is Rectangle ? Layers.UI : SceneObject.Layer);
        ResetRotation(figure);
        return figure;
    }
}
