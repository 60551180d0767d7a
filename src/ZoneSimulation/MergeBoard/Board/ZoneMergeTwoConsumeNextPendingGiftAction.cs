/*
 * Carries a player's request to take the next pending gift of one board, and passes it on to the
 * gift logic when the action is executed.
 */
namespace Modules.ZoneSimulation.Actions;

public class ZoneMergeTwoConsumeNextPendingGiftAction : ISinglePlayerAction
{
    public required Key BoardZoneType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.MergeTwo;
    public string FeatureSubType => "consumePendingGift";

    public void ExecuteOn(IZoneLocator locator) => locator.MergeTwoPendingGiftsLogic.ConsumeNextPendingGift(BoardZoneType);
}
