namespace Pallmere.Game.Farm;

/// <summary>Animates the plants of a plot that was just harvested.</summary>
public sealed class HarvestFeedbackStateChart() : BaseActionStateChart("HarvestFeedbackState")
{
    protected override void Act()
    {
        if (WorldObject.LoadedView?.GetInChildren<FarmPlotCropRenderView>() is not { CropSettings: { } crop } plants)
            return;
        plants.PlayHarvestAnimation();
        if (crop.HarvestParticleEffect is { } effect)
            MessageHub.Publish(effect.On(Transform));
    }
}
