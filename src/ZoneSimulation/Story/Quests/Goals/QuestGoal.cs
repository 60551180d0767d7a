namespace Modules.ZoneSimulation.Config.Quests;

/// <summary>Computes a goal's type and amount, each of which can come from a table by the player's level.</summary>
internal static class QuestGoal
{
    public static bool HasType(Key type, EntityId levelBasedZoneKeyId) =>
        type != Key.None || levelBasedZoneKeyId.IsValid;

    public static bool HasAmount(int amount, EntityId levelBasedAmountId) => amount >= 1 || levelBasedAmountId.IsValid;
}
