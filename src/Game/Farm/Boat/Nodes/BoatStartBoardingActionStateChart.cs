namespace Pallmere.Game.Farm;

public sealed class BoatStartBoardingActionStateChart() : BaseActionStateChart("StartBoardingState")
{
    [Install] public ITimeProvider TimeService = null!;

    protected override void Act()
    {
        if (InfoService.Stage.Boat.IsReadyToStartBoarding(TimeService.GetDateTimeNow()))
            MessageHub.Publish(new ZoneBoatStartBoardingAction());
    }
}
