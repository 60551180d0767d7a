/*
 * Tests the bit whose position is the stage type's number.
 */
namespace Pallmere.Game.Hud;

public static class HudStagesExtensions
{
    public static bool Has(this HudStages stages, ZoneStageType stage) => ((int)stages & 1 << (int)stage) != 0;
}
