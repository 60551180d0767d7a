namespace Pallmere.Game.Story;

/// <summary>Contains what several quest screens need.</summary>
public static class QuestViewExtensions
{
    /// <summary>Returns the active quests that the player can see, in the order in which they are shown.</summary>
    public static List<EntityId> GetShownQuestsOn(this IZoneQuestsInfo quests, EntityId stage) =>
        [.. quests.GetAllActiveQuests(sort: true, excludeHidden: true).Where(quest => quests.GetQuestStageId(quest) == stage)];

    /// <summary>
    /// Shows the position of a quest in its line, or hides the label if the quest belongs to no line. The story branches, so the cards can
    /// belong to different lines.
    /// </summary>
    public static void ShowQuestLineCounter(this Label label, IZoneQuestsInfo quests, EntityId quest)
    {
        var done = quests.GetCompletedQuestAmountInQuestLine(quest);
        var all = done + 1 + quests.GetRemainingQuestAmountInQuestLine(quest);
        label.Text = $"{done}/{all}";
        label.SceneObject.Parent!.ActiveSelf = all > 1 && quests.GetQuestSkin(quest) != ZoneQuestSkin.Default;
    }

    public static void ShowRewards(this QuestOverviewRewardView[] slots, List<ZoneIntData> rewards) =>
        slots.ShowEach(rewards, static (slot, reward) => slot.SetData(reward.ZoneType, reward.Value));

    public static void ApplyActiveTheme(this RiftThemedImageContainer images, IZoneRiftInfo rifts) =>
        images.ApplyThemedImages(rifts.TryGetActiveRiftSlot(out var slot) ? slot.Theme : Key.None);

    /// <summary>Shows the picture of a type, or hides the image if the type is none.</summary>
    public static void ShowOrHide(this ZoneTypeImage image, Key type)
    {
        image.SceneObject.ActiveSelf = type != Key.None;
        if (type != Key.None)
            image.ZoneType = type;
    }

    public static void Show(this ZoneTypeImage image, (EntityId Entity, Key Type) icon) =>
        image.SetEntityIdOrZoneType(icon.Entity, icon.Type);
}
