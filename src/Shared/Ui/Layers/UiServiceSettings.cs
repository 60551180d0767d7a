namespace Com.Tarvosk.Core.Frontend.Ui;

public sealed class UiServiceSettings
{
    /// <summary>The distance from the camera to the first layer, minus one step.</summary>
    public float StartPlaneDistance { get; set; } = 1;

    /// <summary>The distance between two layers. The screens of a layer share half of it.</summary>
    public float PlaneDistanceBetweenLayerOrdinals { get; set; } = 1;

    /// <summary>The number of sorting orders that are reserved for each layer.</summary>
    public int MaxAmountOfChildrenPerLayer { get; set; } = 100;

    public bool AssignCanvasSortingOrder { get; set; } = true;
}
