/*
 * SetInitialData names the blocking quest in the description, and the optional button passes the
 * same quest to the guidance service. Subclasses can read BlockingQuestId once the base call has
 * returned.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows the quest that locks an object, and leads the player to it.</summary>
public class BlockedByQuestPopupView : GameUiView
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public IInfoService InfoService = null!;
    [UiRef] public LocalizedMeshText Description = null!;
    [UiRef(Optional = true)] public Button? GuidanceButton;

    public EntityId BlockingQuestId { get; private set; }

    public override void SetInitialData(IUiData? data)
    {
        // The data is required and must be an EntityViewData with the quest's id; null or another
        // type throws.
        BlockingQuestId = ((EntityViewData)data!).EntityId;
        Description.SetParameters(Loca.GetText(InfoService.Player.QuestsInfo.GetQuestNameLocaKey(BlockingQuestId)));
    }

    protected override void OnLoaded() => GuidanceButton?.Clicked.Add(StartGuidance);

    private void StartGuidance() => DeepLinkGuidanceService.GuideMeToQuest(BlockingQuestId, (Rectangle)GuidanceButton!.Transform);
}
