/*
 * Asks for the farming mode to start at this object, through a deferred message.
 */
namespace Pallmere.Game.Farm;

public sealed class StartCropFarmingStateChart() : BaseActionStateChart("ScreenState")
{
    protected override void Act() => MessageHub.PublishDeferred(new CropFarmingState.StartCropFarmingAction(EntityId));
}
