namespace Pallmere.Game.Events;

internal static class MazeEventQueries
{
    /// <summary>Whether the quest is a goal of the maze. Achievements aren't, although they are quests too.</summary>
    public static bool IsMazeGoal(this IZonePlayerInfo player, EntityId questId) =>
        player.QuestsInfo.ContainsQuest(questId) && player.MazeEventsGoal.IsMazeEventQuest(questId);

    public static bool HasMazeAchievementsToClaim(this IZonePlayerInfo player) => player.MazeEvents.GetActiveEventId() is var eventId
        && (player.EventsAchievement.HasClaimableQuestsOnEvent(eventId) || player.EventsAchievement.HasClaimableFinalReward(eventId));
}
