using Modules.ZoneSimulation.Actions.Quests;

namespace Pallmere.Game.Story;

/// <summary>
/// Shows the card of a quest that locks an object and whose goals are complete, so that the player can hand it in at once.
/// </summary>
public sealed class BlockedByQuestPopUpAdvancedView : BlockedByQuestPopupView
{
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public SceneObject QuestItemRoot = null!;
    [UiRef] public QuestSkins Skins = null!;

    public QuestOverviewItem? Card { get; private set; }

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        var model = new QuestViewModel(BlockingQuestId, InfoService.Player.QuestsInfo, TimeService.GetDateTimeNow());
        if (Card != null)
        {
            Card.EnableCardClickActions();
            Skins.Despawn(Card);
        }

        Skins.Init(QuestItemRoot);
        Card = Skins.GetQuestItem(model.QuestSkin);
        Card.SetData(model);
        Card.DisableCardClickActions();
        Card.OnQuestCompleteRequested += OnQuestCompleteRequested;
    }

    private void OnQuestCompleteRequested(EntityId quest)
    {
        CloseView();
        MessageHub.Publish(new ZoneCompleteQuestAction { Quest = quest });
    }
}
