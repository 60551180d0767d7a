namespace Pallmere.Game.World;

/// <summary>The fog of a stage that is there as soon as its scenery is.</summary>
public sealed class FogView : BaseFogView
{
    protected override void Show() => RecreateParticles();
}
