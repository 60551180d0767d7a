/*
 * Lets a group keep one of its buttons selected, and shows the state through animator parameters.
 * A click doesn't select the button itself: it only raises Clicked. The group answers by calling
 * Select on all its buttons, with true for the clicked one alone.
 */
namespace Pallmere.Game.Ui;

/// <summary>One button of a <see cref="ToggleButtonGroup"/>. Its animator shows whether it is selected.</summary>
public sealed class ToggleButton : Component, IClickHandler
{
    public string PressedTrigger = "Pressed";
    public string SelectedTrigger = "Selected";
    public string DisabledTrigger = "Disabled";
    [UiRef] public Animator Animator = null!;
    [UiRef(Optional = true)] public LocalizedMeshText? ButtonText;

    /// <summary>
    /// Starts as false, so clicks and Select do nothing until Interactable is set to true.
    /// </summary>
    private bool _interactable;

    public Signal Clicked { get; set; } = new();

    public bool Selected { get; private set; }

    public bool Interactable
    {
        get => _interactable;
        set
        {
            _interactable = value;
            Animator.SetBool(DisabledTrigger, !value);
        }
    }

    public void Init(string buttonKey) => ButtonText?.Key = buttonKey;

    /// <summary>
    /// While the button is not interactable, both values are ignored, so it keeps the selection it
    /// had.
    /// </summary>
    public void Select(bool value)
    {
        if (!_interactable || value == Selected)
            return;
        Selected = value;
        Animator.SetBool(SelectedTrigger, value);
    }

    public void OnPointerClick(PointerData pointer)
    {
        // A selected button ignores further clicks, so Clicked is raised again only after it was
        // deselected.
        if (Selected || !_interactable)
            return;
        Animator.SetTrigger(PressedTrigger);
        Clicked.Raise();
    }

    protected override void OnCreated() => TouchArea.Ensure(SceneObject);

    protected override void OnDisabled() => Select(false);
}

/// <summary>Keeps the button that was clicked last selected.</summary>
[Spare]
public sealed class ToggleButtonGroup : Component
{
    [UiRef] public ToggleButton[] ToggleButtons = [];

    public void OnButtonClicked(ToggleButton button)
    {
        foreach (var other in ToggleButtons)
            other.Select(other == button);
    }

    protected override void OnCreated()
    {
        foreach (var button in ToggleButtons)
            button.Clicked.Add(() => OnButtonClicked(button));
    }
}
