using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Ui;

/// <summary>A tooltip with a button that leads to where the player can get the item.</summary>
public abstract class GuidanceTooltipView : HeadedTooltipView
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;

    [UiRef] public Button GuidanceButton = null!;

    /// <summary>Closes the screen, so that the player can see the world.</summary>
    protected abstract void LeaveScreen();

    protected override void OnLoaded() => GuidanceButton.Clicked.Add(ShowGuidance);

    private void ShowGuidance()
    {
        Hide();
        if (!DeepLinkGuidanceService.GuideMeTo(ZoneType, TooltipData.Target))
            return;
        LeaveScreen();
        CloseView();
    }
}

public sealed class GenericGuidanceTooltipView : GuidanceTooltipView
{
    protected override void Fill()
    {
        if (Extra is not OverrideTextTooltipViewData texts)
        {
            base.Fill();
            return;
        }

        ShowText(Headline, texts.HeadlineKey, texts.HeadlineParameter);
        ShowText(Description, texts.DescriptionKey, texts.DescriptionParameter);
    }

    protected override void LeaveScreen() => MessageHub.Publish(new ReturnToMainHudScreenCommand());
}

/// <summary>Tells the player what to do with an item.</summary>
public sealed class TaskGuidanceTooltipView : GuidanceTooltipView
{
    protected override void Fill() =>
        ShowHeader(UiLoca.LocaName(ZoneType), Loca.HasKey(UiLoca.LocaTask(ZoneType))
            ? UiLoca.LocaTask(ZoneType)
            : UiLoca.LocaDescription(ZoneType));

    protected override void LeaveScreen() => MessageHub.Publish(new CloseCurrentScreenCommand());
}
