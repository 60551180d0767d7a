namespace Pallmere.Game.Ui;

/// <summary>A tooltip with a button that leads to where the player can get the item.</summary>
public abstract class GuidanceTooltipView : HeadedTooltipView
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    [UiRef] public Button GuidanceButton = null!;

    /// <summary>Closes the screen, so that the player can see the world.</summary>
    protected abstract void LeaveScreen();

    /// <returns>False if there is no way to the item.</returns>
    protected virtual bool Guide() => DeepLinkGuidanceService.GuideMeTo(ZoneType, TooltipData.Target, TooltipData.NeededAmount);

    protected override void OnLoaded() => GuidanceButton.Clicked.Add(ShowGuidance);

    private void ShowGuidance()
    {
        Hide();
        if (!Guide())
            return;
        LeaveScreen();
        CloseView();
    }
}
