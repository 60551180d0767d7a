/*
 * Applies the distance held in its property whenever the base class asks.
 */
namespace Pallmere.Game.World;

[Spare]
public sealed class SetShadowDistance : ShadowDistanceSetter
{
    public float ShadowDistance { get; set; } = 15;

    public override void AdjustShadowDistance() => Lighting.ShadowDistance = ShadowDistance;
}
