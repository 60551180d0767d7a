namespace Pallmere.Game.Events;

public sealed class RiftBuildingOrderBoardStateChart : RiftBuildingStateChart;
