namespace Pallmere.Game.Story;

/// <summary>Shows a goal on the card of a quest, as a picture or a tick.</summary>
public class QuestOverviewGoalView : Component
{
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public SceneObject Checkmark = null!;
    [UiRef] public ZoneTypeImage IconOverlay = null!;
    [UiRef] public SceneObject PayReadyGuidance = null!;

    public virtual void SetData(QuestGoalModel goal)
    {
        Icon.Show(goal.Icon);
        Icon.SceneObject.ActiveSelf = !goal.IsMet;
        Checkmark.ActiveSelf = goal.IsMet;
        IconOverlay.ShowOrHide(goal.PayPrice != null ? Key.CreateIcon : Key.None);
        PayReadyGuidance.ActiveSelf = goal is { CanBePaid: true, IsMet: false };
    }
}
