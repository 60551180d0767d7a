/*
 * Shows override texts, each hidden if its key is missing, or else the item's own header from the
 * base class, and returns to the main HUD once guidance has succeeded.
 */
using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Ui;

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
