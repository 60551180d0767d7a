namespace Pallmere.Game.Farm;

/// <summary>The base class of the nodes for plots.</summary>
public abstract class BaseFarmPlotStateChart : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    protected ZoneFarmPlotInfo Plot => InfoService.Stage.FarmPlot.GetInfo(EntityId, TimeService.GetDateTimeNow());

    protected bool IsThisPlot(FarmCropGrownEvent message) => message.EntityId == EntityId;
}
