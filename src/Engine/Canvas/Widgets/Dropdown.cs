namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>Shows one of several options; a click opens the list of all.</summary>
public sealed class Dropdown : Button
{
    // The list lies in front of every screen and its nested canvases, whose orders are lower.
    private const int ListOrder = 30000;

    private const float TallestList = 700;
    private const float ListGap = 8;

    private int _value;
    private SceneObject? _blocker;

    public Signal<int> Changed { get; } = new();

    /// <summary>Raised when the list has been opened and laid out.</summary>
    public Signal Opened { get; } = new();

    /// <summary>Whether the list opens upwards because there is no space below.</summary>
    public bool OpensUpwards { get; private set; }

    public required Label Caption { get; set; }

    /// <summary>The opened list, a child of the element. It is inactive while the list is closed.</summary>
    public required SceneObject List { get; set; }

    /// <summary>The parent of the options.</summary>
    public required SceneObject Content { get; set; }

    /// <summary>The template of one option: a toggle with a label.</summary>
    public required Template Item { get; set; }

    public List<string> Options { get; } = [];

    /// <summary>The index of the chosen option, or -1.</summary>
    public int Value
    {
        get => _value;
        set
        {
            var old = _value;
            SetSilently(value);
            if (old != _value)
                Changed.Raise(_value);
        }
    }

    public bool IsOpen => List.ActiveSelf;

    /// <summary>Sets the value without telling listeners.</summary>
    public void SetSilently(int value)
    {
        _value = Math.Clamp(value, -1, Options.Count - 1);
        ShowCaption();
    }

    public void SetOptions(IEnumerable<string> options)
    {
        Options.Clear();
        Options.AddRange(options);
        SetSilently(_value);
    }

    public override void OnPointerClick(PointerData pointer)
    {
        base.OnPointerClick(pointer);
        if (IsInteractable)
            Open();
    }

    public void Open()
    {
        if (IsOpen)
            return;
        _blocker = NewBlocker();
        while (Content.Children.Count > 0)
            Content.Children[^1].DestroyNow();
        for (var i = 0; i < Options.Count; i++)
            AddItem(i);
        PutInFront(List, ListOrder + 1);
        List.ActiveSelf = true;
        PlaceList((Rectangle)List.Transform);
        Opened.Raise();
    }

    public void Close()
    {
        List.ActiveSelf = false;
        _blocker?.Destroy();
        _blocker = null;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowCaption();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Close();
    }

    /// <summary>Places the list below or above the control. A list that scrolls is as tall as its options, up to a limit.</summary>
    private void PlaceList(Rectangle list)
    {
        LayoutQueue.RebuildNow(list);
        if (List.Get<ScrollView>() is not { } view)
            return;
        var height = Math.Min(view.Content.Size.Y - view.Window.SizeDelta.Y, TallestList);
        var screen = SceneObject.GetInParents<UiCanvas>()!.Root.Rectangle;
        OpensUpwards = screen.ToLocalPoint(Rectangle.ToWorldPoint(new Vector3(Rectangle.Rect.Min, 0))).Y - height - ListGap < screen.Rect.Y;
        list.SetInset(Axis.Vertical, OpensUpwards ? -height - ListGap : Rectangle.Size.Y + ListGap, height);
    }

    private void AddItem(int index)
    {
        var item = Item.Instantiate(Content);
        if (item.GetInChildren<Label>(includeInactive: true) is { } label)
            label.Text = Options[index];
        var toggle = item.Get<Toggle>()!;
        toggle.Group = null;
        toggle.SetSilently(index == _value);
        toggle.Changed.Add(_ => Choose(index));
    }

    private void Choose(int index)
    {
        Close();
        Value = index;
    }

    /// <summary>Creates an element behind the list that takes all other clicks and closes the list.</summary>
    private SceneObject NewBlocker()
    {
        var place = new Rectangle();
        var blocker = new SceneObject("Blocker", SceneObject.GetInParents<UiCanvas>()!.Root.SceneObject, place);
        place.Stretch();
        PutInFront(blocker, ListOrder);
        blocker.Add<TouchArea>();
        blocker.Add<Button>().Clicked.Add(Close);
        return blocker;
    }

    private static void PutInFront(SceneObject subject, int order)
    {
        var canvas = subject.Get<UiCanvas>() ?? subject.Add<UiCanvas>();
        canvas.OverridesSorting = true;
        canvas.SortingOrder = order;
    }

    private void ShowCaption() => Caption.Text = _value >= 0 && _value < Options.Count ? Options[_value] : "";
}
