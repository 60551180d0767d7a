using Pallmere.Design;

namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    public IZoneQuestsInfo Quests => Services.ZoneInfoService.Player.QuestsInfo;

    /// <summary>The entities that have an arrow or a question mark over them.</summary>
    public IReadOnlyDictionary<EntityId, PositionMarkerView> Markers => Screen<GameWorldGuidancePointerView>().Markers;

    /// <summary>The pixel at which a thing's arrow or question mark points.</summary>
    public Vector2 TipOf(EntityId marked) => Markers[marked] is HiddenPositionMarkerView bubble
        ? PlaceOf(bubble.Button.SceneObject)
        : PlaceOf(Markers[marked].SceneObject) - new Vector2(0, 3);

    /// <summary>A click there is a click on the thing.</summary>
    public bool Reaches(Vector2 pixel, EntityId thing) => HitTest.Find(pixel) is { } over
        && (over.GetInParents<HiddenPositionMarkerView>()?.Entity == thing
            || over.GetInParents<GameWorldOverlayItemView>()?.EntityId == thing
            || Shows(pixel, ObjectOf(thing)));

    /// <param name="quest">Its path, like "Home/Sow".</param>
    public EntityId GoalOf(string quest, int number) => DesignIds.Of($"{quest}/goal {number}");

    /// <summary>A few words that are due as soon as the player has time for them.</summary>
    public void BeginChat()
    {
        var chat = new ZoneDialogChapter
        {
            Messages = [new() { Speaker = Key.PlayerCharacter, Text = "NpcDialogs.Wilma.remark1" }],
        };
        Arrange(game => game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Ledger"), chat));
    }

    /// <summary>Clicks through the chat that is open or about to open.</summary>
    public IEnumerator ReadDialog()
    {
        yield return UntilOpen<DialogScreenView>();
        if (Screen<DialogScreenView>().SkipButton.SceneObject.ActiveSelf)
            yield return Click<DialogScreenView>("SkipButton");
        yield return Click<DialogScreenView>("DoneButton");
        yield return Wait(0.4f);
    }

    /// <summary>From the main HUD to the quest's card. After a completed quest the cards stay open for the next.</summary>
    public IEnumerator OpenQuests(string quest)
    {
        if (!IsOpen<QuestOverviewView>())
            yield return Click<QuestHUDButton>("Root");
        yield return UntilOpen<QuestOverviewView>();
        Publish(new CenterQuestViewEvent(DesignIds.Of(quest)));
        yield return Wait(0.6f);
    }

    /// <summary>From the main HUD to the quest's details.</summary>
    public IEnumerator OpenQuest(string quest)
    {
        yield return OpenQuests(quest);
        yield return Click(CardOf(quest).ItemButton);
        yield return UntilOpen<QuestDetailsView>();
    }

    public IEnumerator ShowMe(string quest, int goal = 1)
    {
        yield return OpenQuest(quest);
        yield return Click(Screen<QuestDetailsView>().RowOf(GoalOf(quest, goal)).GuidanceButton);
    }

    public IEnumerator CompleteQuest(string quest)
    {
        yield return OpenQuests(quest);
        yield return Click(CardOf(quest).ClaimReward);
    }

    public QuestOverviewItem CardOf(string quest) => Screen<QuestOverviewView>().Cards.Single(card => card.QuestId == DesignIds.Of(quest));
}
