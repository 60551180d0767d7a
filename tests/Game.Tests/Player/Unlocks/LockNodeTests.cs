/*
 * Checks what the player is told about a locked object and whether the node succeeds. The
 * constructor wires notifications, popups and guidance to _told. Run then sets up the unlock,
 * quest and level answers, swaps the texts and spawns the node for one frame, after which the
 * tests expect a single entry in _told.
 */
namespace Pallmere.Game.Tests;

/// <summary>The barn is unlocked by quest 3, which follows quest 2, which follows the completed quest 1.</summary>
public sealed class LockNodeTests : ObjectStage
{
    private readonly List<string> _told = [];

    public LockNodeTests()
    {
        Hub.Subscribe<ShowNotificationTextEvent>(shown => _told.Add(shown.Text));
        Hub.Subscribe<UiHudStateEvents.OpenUiCommand>(_ => _told.Add("popup"));
        Services.Add(Answers.Of<IDeepLinkGuidanceService>(("GuideMeToQuestCondition", given =>
        {
            _told.Add($"guide to goal {((EntityId)given[0]!).Key} of {((EntityId)given[1]!).Key}");
            return true;
        })));
    }

    /// <summary>
    /// The search goes from quest 3 to quest 2 and stops there, as quest 1 is done. The player's
    /// level is 5, so a needed level of 6 gives the level text. Otherwise a visible quest gives a
    /// popup, a hidden one guidance to its first unmet goal, 21, and one that is neither gives the
    /// notYet text.
    /// </summary>
    [Theory]
    [InlineData(5, "visible", "popup", true)]
    [InlineData(6, "visible", "unlocksAtLevel 6", false)]
    [InlineData(5, "hidden", "guide to goal 21 of 2", true)]
    [InlineData(5, "to come", "notYet", true)]
    public void The_reason_is_the_first_quest_of_the_line_that_is_not_done(int level, string quest, string told, bool succeeds)
    {
        var popup = UiViewTypes.Get("Popup");
        var node = new ShowLockedReasonStateChart
        {
            BlockedPopupViewType = popup, BlockedPopupAdvancedViewType = popup, LockedByUnknownQuestText = "notYet",
        };
        Run(node, level, quest);
        Assert.Equal((told, succeeds), (Assert.Single(_told), node.WasSuccessful()));
    }

    [Fact]
    public void The_plain_text_names_the_objects_own_quest()
    {
        var node = new ShowLockedTextStateChart();
        Run(node, level: 5, "visible");
        // Unlike the other node, this one names quest 3 itself and does not follow the line back
        // to quest 2.
        Assert.Equal(("unlockedByQuest quest3", false), (Assert.Single(_told), node.WasSuccessful()));
    }

    private static int NumberOf(object?[] given) => ((EntityId)given[0]!).Key;

    private void Run(BaseStateChart node, int level, string quest)
    {
        var unlocks = Answers.Of<IZoneUnlockDataProvider>(
            ("HasLevelUnlockFeature", _ => false), ("HasQuestUnlockFeature", given => given[0] is Key),
            ("GetUnlockQuest", _ => new List<EntityId> { new(3) }));
        // The assignment fills the second argument and the comparison makes the answer true. Quest
        // 1 would thus get a predecessor 0 as well, so the search has to stop at the completed
        // quest.
        var quests = Answers.Of<IZoneQuestsInfo>(
            ("TryGetQuestRequiredToUnlockQuest", given => (given[1] = new EntityId(NumberOf(given) - 1)) != null),
            ("TryGetLevelRequiredToUnlockQuest", given => (given[1] = level) != null),
            ("GetQuestState", given => NumberOf(given) == 1 ? QuestState.Completed : QuestState.NotStarted),
            ("IsQuestVisibleForPlayer", _ => quest == "visible"), ("IsQuestHidden", _ => quest == "hidden"),
            ("GetAllConditionsOfQuest", _ => new List<EntityId> { new(20), new(21) }), ("IsConditionMet", given => NumberOf(given) == 20),
            ("GetQuestNameLocaKey", given => $"quest{NumberOf(given)}"));
        var levels = Answers.Of<IZoneCharacterLevelXpDataProvider>(("Level", _ => 5));
        Services.Add(new InfoService
        {
            Player = Answers.Of<IZonePlayerInfo>(("Unlocks", _ => unlocks), ("QuestsInfo", _ => quests), ("LevelXp", _ => levels)),
        });

        var texts = LocalizationService.Instance;
        // With two values the text is the key and the second value, such as "unlocksAtLevel 6";
        // otherwise it is the bare key.
        LocalizationService.SetLocalizationServiceImplementation(Answers.Of<ILocalizationService>(
            ("GetText", given => given is [_, object?[] { Length: 2 } values, ..] ? $"{given[0]} {values[1]}" : given[0])));
        try
        {
            Spawn(node);
            Frame.Step();
        }
        finally
        {
            // The implementation is static, so it has to be put back even when the node throws;
            // otherwise later tests would read these texts.
            LocalizationService.SetLocalizationServiceImplementation(texts);
        }
    }
}
