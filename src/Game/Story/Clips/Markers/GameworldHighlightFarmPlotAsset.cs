namespace Pallmere.Game.Story;

public sealed class GameworldHighlightFarmPlotAsset : GameworldMarkerAsset
{
    public bool ReadyForConsumption { get; init; }

    /// <summary>Returns the object nearest to the camera. A marker farther away would seem to belong to something in front of it.</summary>
    public override EntityId ChooseEntity()
    {
        var eye = Locator.GameCamera.Camera.Transform.Position;
        return Locator.FarmPlots(ReadyForConsumption).OrderBy(plot => Vector3.Distance(Locator.PositionOf(plot), eye)).FirstOrDefault();
    }
}
