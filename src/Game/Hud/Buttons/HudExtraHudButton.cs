namespace Pallmere.Game.Hud;

/// <summary>
/// Opens a row with the buttons for which the corner has no space, and shows a badge if one of them has one. It is hidden if there are no
/// such buttons.
/// </summary>
public sealed class HudExtraHudButton : AbstractNewBadgeHudButton, IUpdate
{
    [Install] private readonly HudDock _dock = null!;

    [UiRef] private readonly Button _button = null!;
    [UiRef] private readonly Rectangle _arrow = null!;

    private BackKeyButton? _backKey;

    public void Update() => _button.SceneObject.ActiveSelf = AnyFolded(static _ => true);

    protected override void UpdateBadges(float delta) => UpdateBadgesInternal();

    protected override void OnEnableInternal() => _button.Clicked.Add(OnHudExtraButtonClicked);

    protected override void OnDisableInternal()
    {
        _button.Clicked.Remove(OnHudExtraButtonClicked);
        Unfold(false);
    }

    private void OnHudExtraButtonClicked()
    {
        Unfold(!_dock.IsFoldOpen);
        UpdateBadgesInternal();
    }

    private void Unfold(bool isOpen)
    {
        _dock.IsFoldOpen = isOpen;
        _arrow.LocalEulerAngles = new Vector3(0, 0, isOpen ? 180 : 0);
        _backKey?.Destroy();
        _backKey = isOpen ? _button.SceneObject.Add<BackKeyButton>() : null;
    }

    private void UpdateBadgesInternal() => NewBadge.Show(!_dock.IsFoldOpen && AnyBadgeActive());

    private bool AnyBadgeActive() => AnyFolded(static slot => slot.Badge is { SceneObject.ActiveSelf: true });

    private bool AnyFolded(Func<HudSlot, bool> matches)
    {
        for (var i = 0; i < _dock.Slots.Count; i++)
        {
            if (_dock.Slots[i] is { Place: HudPlace.Extra } slot && matches(slot))
                return true;
        }

        return false;
    }
}
