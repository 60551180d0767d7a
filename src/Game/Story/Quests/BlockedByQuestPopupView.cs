using Modules.ZoneSimulation.Actions.Quests;

namespace Pallmere.Game.Story;

/// <summary>Names the quest that locks an object, and leads to it.</summary>
public class BlockedByQuestPopupView : GameUiView
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public IInfoService InfoService = null!;
    [UiRef] public LocalizedMeshText Description = null!;
    [UiRef(Optional = true)] public Button? GuidanceButton;

    public EntityId BlockingQuestId { get; private set; }

    public override void SetInitialData(IUiData? data)
    {
        BlockingQuestId = ((EntityViewData)data!).EntityId;
        Description.SetParameters(Loca.GetText(InfoService.Player.QuestsInfo.GetQuestNameLocaKey(BlockingQuestId)));
    }

    protected override void OnLoaded() => GuidanceButton?.Clicked.Add(StartGuidance);

    private void StartGuidance() => DeepLinkGuidanceService.GuideMeToQuest(BlockingQuestId, (Rectangle)GuidanceButton!.Transform);
}

/// <summary>For a locking quest whose goals are met: its card, so that it can be completed on the spot.</summary>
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
