namespace Pallmere.Game.Farm;

public sealed class EnableBoat3dUIStateChart : BaseFerrySwitchStateChart
{
    protected override void Switch(FerryView ferry, bool isChildRunning) => ferry.Set3dUIActive(isChildRunning);
}
