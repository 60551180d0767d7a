namespace Pallmere.Game.Story;

/// <summary>The current state of a goal.</summary>
/// <param name="PayPrice">The price of a goal that is paid for from the storage. Other goals have none.</param>
public sealed record QuestGoalModel(
    EntityId Id, (EntityId Entity, Key Type) Icon, int Current, int Required, bool IsMet, ZoneIntData? PayPrice, bool CanBePaid)
{
    public string Progress => FormatProgress(Current, Required);

    public static QuestGoalModel Of(EntityId goal, IZoneQuestsInfo quests, DateTime now)
    {
        var kind = quests.GetConditionInfo(goal);
        var isPaid = quests.IsPayCondition(goal);
        return new QuestGoalModel(
            goal, kind.GetIconInfo(goal), quests.GetCurrentConditionAmount(goal, now), kind.GetRequiredAmount(goal),
            quests.IsConditionMet(goal), isPaid
                ? quests.GetPayFromInventoryPrice(goal)
                : null, isPaid && quests.CanPayCondition(goal, now));
    }

    public static string FormatProgress(int current, int required) =>
        $"{StringViewFormatter.IntToStringSeparator(current)}/{StringViewFormatter.IntToStringSeparator(required)}";
}
