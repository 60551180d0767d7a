namespace Modules.ZoneSimulation.Config.Quests;

/// <summary>A goal's type and amount may each come from a table by the player's level instead of the goal itself.</summary>
internal static class QuestGoal
{
    public static bool HasType(Key type, EntityId levelBasedZoneKeyId) =>
        type != Key.None || levelBasedZoneKeyId.IsValid;

    public static bool HasAmount(int amount, EntityId levelBasedAmountId) => amount >= 1 || levelBasedAmountId.IsValid;
}
