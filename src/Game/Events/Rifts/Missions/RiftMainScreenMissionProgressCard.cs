namespace Pallmere.Game.Events;

/// <summary>Shows the progress towards the next treasure rift: the points that the player has, and those that this rift will add.</summary>
public sealed class RiftMainScreenMissionProgressCard : Component
{
    [UiRef] public PreviewProgressBar SavedPointsProgressbar = null!;
    [UiRef] public Label NewPointsText = null!;

    public void SetPoints(int saved, int target, int gained, int possible)
    {
        var shown = SavedPointsProgressbar.PreviewAmount;
        SavedPointsProgressbar.Show(saved, target);
        SavedPointsProgressbar.MovePreview(shown, (float)(saved + gained) / target, SavedPointsProgressbar.FillSpeed);
        NewPointsText.Text = $"{gained} / {possible}";
    }
}
