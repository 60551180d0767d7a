/*
 * Writes the header from the transition data and, on a click, hides the tooltip and asks for the
 * screen that these data name.
 */
namespace Pallmere.Game.Ui;

/// <summary>A tooltip with a button that leads to another screen.</summary>
public sealed class ScreenTransitionTooltipView : HeadedTooltipView
{
    [UiRef(Optional = true)] public Button? GuidanceButton;

    private ScreenTransitionTooltipUiData Transition => (ScreenTransitionTooltipUiData)Extra!;

    public override void SetInitialData(IUiData? data)
    {
        // Fill casts without a check, so other data have to be turned away before the base call;
        // the tooltip is then hidden unfilled.
        if (data is TooltipData { ToolTipAdditionalData: ScreenTransitionTooltipUiData })
        {
            base.SetInitialData(data);
            return;
        }

        PallmereCoreLogger.Error("Could not open Tooltip for screen guidance. UiViewType is null.");
        Hide();
    }

    /// <summary>
    /// The button is optional in the template; without it the view only shows its texts.
    /// </summary>
    protected override void OnLoaded() => GuidanceButton?.Clicked.Add(SwitchToScreen);

    protected override void Fill() =>
        ShowHeader(Transition.HeadlineLocaKey, Transition.DescriptionLocaKey, null, Transition.DescriptionLocaKeyArgs);

    private void SwitchToScreen()
    {
        Hide();
        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(Transition.UiViewType, Transition.ScreenSwitchUiData));
    }
}
