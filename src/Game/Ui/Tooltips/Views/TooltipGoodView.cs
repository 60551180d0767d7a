namespace Pallmere.Game.Ui;

/// <summary>A line in a list of costs.</summary>
public sealed class TooltipGoodView : Component, IClickHandler
{
    [UiRef] public ZoneTypeImage Image = null!;
    [UiRef] public Label Amount = null!;
    [UiRef(Own = true)] public TooltipSource TooltipSource = null!;

    /// <summary>The owner switches this on and off.</summary>
    [UiRef] public SceneObject GuidanceIcon = null!;

    public event Action<Key>? OnClickedAction;

    /// <summary>Fills the line. This also removes the listeners for clicks.</summary>
    public void Init(ZoneIntData cost, int amountInStorage, Color textColor)
    {
        OnClickedAction = null;
        Image.ZoneType = cost.ZoneType;
        TooltipSource.ZoneTypeSource = cost.ZoneType;
        TooltipSource.NeededAmount = cost.Value;
        Amount.Text = $"{amountInStorage} / {cost.Value}";
        Amount.Color = textColor;
    }

    public void OnPointerClick(PointerData pointer) => OnClickedAction?.Invoke(Image.ZoneType);
}
