/*
 * Leaves the switch to the performance tuning service and keeps no state of its own, so the sprite
 * is chosen from what the service reports.
 */
namespace Pallmere.Game.Hud;

/// <summary>Switches between the whole browser window and the game's usual place on the page.</summary>
public sealed class WebGlMaximizeHUDButton : Component
{
    [Install] private readonly IPerformanceTuningService _performanceTuningService = null!;

    [UiRef(Own = true)] private readonly Button _fullScreenButton = null!;
    [UiRef] private readonly Image _fullScreenButtonImage = null!;

    public Sprite? ExpandSprite { get; set; }

    public Sprite? DecreaseSprite { get; set; }

    protected override void OnCreated()
    {
        _fullScreenButton.Clicked.Add(OnFullScreenButtonClicked);
        UpdateButtonSprite();
    }

    /// <summary>
    /// The sprite shows what a click would do: DecreaseSprite while maximized, ExpandSprite
    /// otherwise. It is chosen only at creation and after a click.
    /// </summary>
    private void UpdateButtonSprite() =>
        _fullScreenButtonImage.Sprite = _performanceTuningService.IsWebGlMaximized() ? DecreaseSprite : ExpandSprite;

    private void OnFullScreenButtonClicked()
    {
        _performanceTuningService.ToggleWebGlMaximized();
        UpdateButtonSprite();
    }
}
