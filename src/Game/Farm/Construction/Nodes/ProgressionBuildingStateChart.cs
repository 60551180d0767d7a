/*
 * Is an UpgradableStateChart under its own type, with nothing added.
 */
namespace Pallmere.Game.Farm;

[Spare]
public sealed class ProgressionBuildingStateChart : UpgradableStateChart;
