/*
 * Spawns a rift mission starter over prepared game data and counts the start actions and screen
 * openings that it sends. The active missions are 11 and 12, and the starter's index picks one of
 * them.
 */
namespace Pallmere.Game.Tests;

public sealed class StartRiftMissionTests : ObjectStage
{
    private static readonly EntityId Mission = new(12);

    /// <summary>
    /// Index 1 is the second mission, as counting starts at 0; index 2 lies past the list, so
    /// nothing is sent.
    /// </summary>
    [Theory]
    [InlineData(QuestState.NotStarted, 1, 1, 1)]
    [InlineData(QuestState.Active, 1, 0, 1)]
    [InlineData(QuestState.Completed, 1, 0, 0)]
    [InlineData(QuestState.Active, 2, 0, 0)]
    public void A_starter_opens_the_quest_of_its_mission_until_that_is_completed(QuestState state, int index, int starts, int screens)
    {
        var starters = Answers.Of<IZoneListReadAccess<ZoneRiftMissionStarterConfig, Key>>(
            ("Get", _ => new ZoneRiftMissionStarterConfig { MissionIndex = index }));
        // Writing args[0] fills the out parameter, and the comparison makes the call return true.
        var rifts = Answers.Of<IZoneRiftInfo>(
            ("TryGetActiveRiftMissions", args => (args[0] = new List<EntityId> { new(11), Mission }) != null));
        var quests = Answers.Of<IZoneQuestsInfo>(("GetQuestState", _ => state));
        Services.Add(new InfoService
        {
            GameDesign = Answers.Of<IZoneGameDesign>(("RiftMissionConfigs", _ => starters)),
            Player = Answers.Of<IZonePlayerInfo>(("RiftInfo", _ => rifts), ("QuestsInfo", _ => quests)),
        });
        // Listening has to begin before Spawn, which sets off the messages.
        var started = Heard<ZoneStartRiftMissionAction>();
        var opened = Heard<UiHudStateEvents.OpenUiCommand>();

        Spawn(new StartRiftMissionStateChart { ScreenType = UiViewTypes.Get("QuestDetailsView") });

        Assert.Equal((starts, screens), (started.Count, opened.Count));
        // This passes on an empty list; the counts above cover that case.
        Assert.All(opened, command => Assert.Equal(new EntityViewData(Mission), command.Data));
    }
}
