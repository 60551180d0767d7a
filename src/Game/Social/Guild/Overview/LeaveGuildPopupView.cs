namespace Pallmere.Game.Social;

public sealed class LeaveGuildPopupView : GuildQuestionView
{
    [UiRef] public SceneObject DisbandWarning = null!;

    public void Show(bool showGuildDisbandWarning, Action leave)
    {
        DisbandWarning.ActiveSelf = showGuildDisbandWarning;
        Ask(leave);
    }
}
