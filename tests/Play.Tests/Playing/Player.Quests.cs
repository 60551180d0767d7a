using Pallmere.Design;

namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    public IZoneQuestsInfo Quests => Services.ZoneInfoService.Player.QuestsInfo;

    /// <summary>The entities with an arrow or a question mark over them.</summary>
    public IReadOnlyDictionary<EntityId, PositionMarkerView> Markers => Screen<GameWorldGuidancePointerView>().Markers;

    /// <summary>The entities with an arrow, either over them or at the edge of the window.</summary>
    public HashSet<EntityId> Arrows => [.. Markers.Keys, .. Screen<HudGuidancePointerView>().Markers.Keys];

    /// <summary>Returns the pixel at which the arrow or question mark of an entity points.</summary>
    public Vector2 TipOf(EntityId marked) => Markers[marked] is HiddenPositionMarkerView bubble
        ? PlaceOf(bubble.Button.SceneObject)
        : PlaceOf(Markers[marked].SceneObject) - new Vector2(0, 3);

    /// <summary>Returns the pixel in the middle of the arrow over an entity.</summary>
    public Vector2 ArrowOf(EntityId marked)
    {
        var canvas = Screen<GameWorldGuidancePointerView>().Canvas;
        return (Markers[marked].MiddleOfArrow(Markers[marked].Lean) + canvas.Rectangle.Size / 2) * canvas.ScaleFactor;
    }

    /// <summary>Returns whether a click at the pixel hits the entity.</summary>
    public bool Reaches(Vector2 pixel, EntityId thing) => HitTest.Find(pixel) is { } over
        && (over.GetInParents<HiddenPositionMarkerView>()?.Entity == thing
            || over.GetInParents<GameWorldOverlayItemView>()?.EntityId == thing
            || Shows(pixel, ObjectOf(thing)));

    /// <param name="quest">The path of the quest, such as "Home/Sow".</param>
    public EntityId GoalOf(string quest, int number) => DesignIds.Of($"{quest}/goal {number}");

    /// <summary>Schedules a short dialog, which begins as soon as possible.</summary>
    public void BeginChat()
    {
        var chat = new ZoneDialogChapter
        {
            Messages = [new() { Speaker = Key.PlayerCharacter, Text = "NpcDialogs.Wilma.remark1" }],
        };
        Arrange(game => game.DialogLogic.ScheduleDialog(DesignIds.Of("Home/Ledger"), chat));
    }

    /// <summary>Reads the dialog that is open or about to open.</summary>
    public IEnumerator ReadDialog()
    {
        yield return UntilOpen<DialogScreenView>();
        if (Screen<DialogScreenView>().SkipButton.SceneObject.ActiveSelf)
            yield return Click<DialogScreenView>("SkipButton");
        yield return Click<DialogScreenView>("DoneButton");
        yield return Wait(0.4f);
    }

    /// <summary>Opens the quest's card from the main HUD. After a completed quest the cards stay open for the next one.</summary>
    public IEnumerator OpenQuests(string quest)
    {
        if (!IsOpen<QuestOverviewView>())
            yield return Click<QuestHUDButton>("Root");
        yield return UntilOpen<QuestOverviewView>();
        Publish(new CenterQuestViewEvent(DesignIds.Of(quest)));
        yield return Wait(0.6f);
    }

    /// <summary>Opens the details of a quest from the main HUD.</summary>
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
