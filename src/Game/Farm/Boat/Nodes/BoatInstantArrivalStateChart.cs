namespace Pallmere.Game.Farm;

public sealed class BoatInstantArrivalStateChart() : BaseActionStateChart("BoatApplyRewardsState")
{
    protected override void Act() => SceneObject.GetInChildren<BoatSignboardView>()!.FerryView.SendBoatIn(instantly: true);
}
