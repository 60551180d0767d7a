/*
 * Gives the inherited screen chart a type of its own without changing it.
 */
namespace Pallmere.Game.Farm;

public sealed class OpenConstructionScreenStateChart : OpenScreenStateChart;
