namespace Pallmere.Game.Hud;

/// <summary>
/// One notice. A click leads the player to its subject. A notice that would hide the bubble of its subject, or one that the player's choice
/// has opened, leaves.
/// </summary>
public sealed class NotificationSliderView : Component, IClickHandler, IUpdate
{
    /// <summary>
    /// The seconds after its arrival in which a notice takes no clicks. They are still meant for what it has covered, because nobody reacts
    /// sooner.
    /// </summary>
    private const float SecondsToNotice = 0.25f;

    [Install] public IGameWorldOverlayService GameWorldOverlayService = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public ICinematicService CinematicService = null!;

    [UiRef(Own = true)] public CanvasGroup Group = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public SceneObject UnlockIcon = null!;
    [UiRef] public Label Header = null!;
    [UiRef] public Label Message = null!;
    [UiRef] public Label ProductionCount = null!;

    /// <summary>The seconds for which the notice is visible, including the time in which it slides in.</summary>
    public float NotificationLifetime = 5;
    public float NotificationBoxPadding = 10;
    public float MoveInDuration = 0.5f;
    public float MoveDownDuration = 0.5f;
    public float MoveOutDuration = 0.5f;
    public Ease MoveInCurve = Eases.OutBack;
    public Ease MoveDownCurve = Eases.OutCubic;
    public Ease MoveOutCurve = Eases.InBack;
    public float ClickScale = 1.25f;
    public float ClickDuration = 0.25f;

    private Tween? _move;
    private bool _isLeaving;
    private float _goal;
    private double _takesClicksFrom;

    public NotificationSliderContainerView Container { get; set; } = null!;

    public NotificationSliderData Data { get; private set; }

    public bool IsMoving { get; private set; }

    /// <summary>The time at which the notice disappears, in seconds since the start of the program.</summary>
    public double ExpirationTime { get; private set; }

    /// <summary>Whether the notice can move down without having to leave there.</summary>
    public bool HasRoomBelow => !HidesBubbleAt(GoalBelow);

    private float GoalBelow => _goal - ((Rectangle)Transform).Size.Y - NotificationBoxPadding;

    private float Height { get => Transform.LocalPosition.Y; set => Transform.LocalPosition = Transform.LocalPosition with { Y = value }; }

    public void SetData(NotificationSliderData data, int amount)
    {
        Data = data;
        ProductionCount.SceneObject.ActiveSelf = amount > 1;
        ProductionCount.Text = $"x{amount}";
        ShowText(Header, data.HeadlineKey);
        ShowText(Message, data.MessageKey);
        UnlockIcon.ActiveSelf = data.IsUnlockNotification;
        Icon.SetZoneTypeAndCategory(data.Key, AssetCategory.Icon);

        static void ShowText(Label label, string? key) =>
            PreLocalizedHeaderTooltipView.SetKeyOrDisable(label, string.IsNullOrEmpty(key) ? null : Loca.GetText(key));
    }

    public void MoveIn()
    {
        ExpirationTime = Time.SinceStart + NotificationLifetime;
        _isLeaving = false;
        SceneObject.ActiveSelf = true;
        Transform.LocalScale = Vector3.One;
        Height = Container.HiddenPosition.LocalPosition.Y;
        _takesClicksFrom = Time.SinceStart + MoveInDuration + SecondsToNotice;
        MoveTo(Container.TopPlace.Center.Y, MoveInDuration, MoveInCurve);
        // A notice that has to leave does so before it can be seen.
        Update();
    }

    public void MoveDown() => MoveTo(GoalBelow, MoveDownDuration, MoveDownCurve);

    public void MoveOut()
    {
        _isLeaving = true;
        MoveTo(Container.HiddenPosition.LocalPosition.Y, MoveOutDuration, MoveOutCurve);
    }

    public void Update()
    {
        if (!_isLeaving && HidesBubbleAt(_goal))
        {
            _takesClicksFrom = double.PositiveInfinity;
            MoveOut();
        }

        Group.BlocksRaycasts = Time.SinceStart >= _takesClicksFrom;
    }

    public void OnPointerClick(PointerData pointer)
    {
        if (_isLeaving)
            return;
        _isLeaving = true;
        Run(new Sequence()
            .Append(Transform.TweenScale(new Vector3(ClickScale), ClickDuration / 2))
            .Append(Transform.TweenScale(Vector3.One, ClickDuration / 2))
            .Then(PerformClick));
    }

    protected override void OnDisabled()
    {
        _move?.Kill();
        IsMoving = false;
    }

    private bool HidesBubbleAt(float height)
    {
        var box = (Rectangle)Transform;
        var place = new Rect(box.Rect.Min + new Vector2(box.LocalPosition.X, height), box.Size);
        return GameWorldOverlayService.HasBubbleInUse(place, Data.GuidanceTargetEntityId);
    }

    private void PerformClick()
    {
        // The notice leaves first, because leading the player somewhere may close the HUD.
        MoveOut();
        if (CinematicService.IsCinematicPlaying())
            return;
        if (Data.GuidanceTargetEntityId != EntityId.Invalid)
            DeepLinkGuidanceService.GuideMeTo(Data.GuidanceTargetEntityId);
        else
            DeepLinkGuidanceService.GuideMeTo(Data.GuidanceTarget == default ? Data.Key : Data.GuidanceTarget);
    }

    private void MoveTo(float height, float seconds, Ease ease)
    {
        _goal = height;
        Run(Tween.Value(Height, height, seconds, value => Height = value).With(ease).Then(Arrive));
    }

    private void Run(Tween move)
    {
        _move?.Kill();
        IsMoving = true;
        _move = move.For(this).Play();
    }

    private void Arrive()
    {
        IsMoving = false;
        SceneObject.ActiveSelf = !_isLeaving;
        Container.SliderReachedFinalPosition(this);
    }
}
