namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>The parent of all screens. Their camera is a component of the same object.</summary>
public sealed class UiRoot : Component
{
    private readonly List<UiLayer> _layers = [];
    private Camera? _uiCamera;

    public Camera? UiCamera => _uiCamera ??= Get<Camera>();

    /// <summary>The layers in the order in which they were created.</summary>
    public IReadOnlyList<UiLayer> GetLayers() => _layers;

    internal void Add(UiLayer layer) => _layers.Add(layer);
}
