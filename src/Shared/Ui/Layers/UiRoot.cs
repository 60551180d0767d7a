namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Where the screens live. Their camera sits on the same object.</summary>
public sealed class UiRoot : Component
{
    private readonly List<UiLayer> _layers = [];
    private Camera? _uiCamera;

    public Camera? UiCamera => _uiCamera ??= Get<Camera>();

    /// <summary>In the order in which they were made.</summary>
    public IReadOnlyList<UiLayer> GetLayers() => _layers;

    internal void Add(UiLayer layer) => _layers.Add(layer);
}
