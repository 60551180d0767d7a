/*
 * Adds the friendship points from the gift's configuration, with a plus sign, to the usual header.
 */
namespace Pallmere.Game.Ui;

public sealed class FriendshipGiftTooltipView : HeadedTooltipView
{
    [UiRef] public Label FriendshipPointAmount = null!;

    protected override void Fill()
    {
        base.Fill();
        FriendshipPointAmount.Text = $"+{InfoService.GameDesign.GiftConfig.Get(ZoneType).FriendshipPoint}";
    }
}
