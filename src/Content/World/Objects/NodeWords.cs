namespace Pallmere.Content.World;

// Short forms for combinations of nodes that most kinds of objects use.
public static partial class ObjectKinds
{
    /// <summary>Runs the nodes one after the other, and fails as soon as one of them fails.</summary>
    public static BaseStateChart InTurn(BaseStateChart first, params ReadOnlySpan<BaseStateChart> others) =>
        others.IsEmpty ? first : new TwoStepStateChart { Step1 = first, Step2 = InTurn(others[0], others[1..]) };

    public static BaseStateChart Clicked(BaseStateChart then, ColliderDefinitionConfig? target = null) =>
        new ClickableStateChart { ClickedStateChart = then, ColliderConfig = target };

    /// <summary>Runs a node when the object is selected, either by a click or because the selection moves to it.</summary>
    public static BaseStateChart Selected(BaseStateChart then, ColliderDefinitionConfig? target = null) =>
        InTurn(new WaitForClickStateChart { ColliderConfig = target }, then);

    /// <summary>Works like <see cref="Selected"/>, for an object that first shows its price and is paid for with a second click.</summary>
    public static BaseStateChart Priced(BaseStateChart then, ColliderDefinitionConfig? target = null) =>
        InTurn(new WaitForClickStateChart { BringsIntoView = false, ColliderConfig = target }, then);

    /// <param name="view">One of the side panels of <see cref="ModesContent.Exploring"/>.</param>
    public static BaseStateChart SidePanel(string view) => new OpenPanelStateChart { PanelType = UiViewTypes.Get(view) };

    /// <summary>Opens a screen about the object when it is clicked.</summary>
    public static BaseStateChart Opens(string view) => Clicked(new OpenScreenStateChart { ScreenType = UiViewTypes.Get(view) });

    /// <summary>Shows a floating text over the object when it is clicked.</summary>
    public static BaseStateChart Says(string textKey) => Clicked(new ShowTextBlimpStateChart
    {
        DefaultText = textKey,
        TextFloatingTime = 2,
        TextSpawnPosition = SpawnPositions.WorldSpacePosition,
        DiscardDuplicates = true,
        TextShownStateChart = new EmptyStateChart { BlockForever = false },
    });

    public static BaseStateChart Sound(AudioContainer sound) =>
        new TriggerSoundStateChart { AudioToPlay = sound, SoundTriggeredStateChart = new EmptyStateChart { BlockForever = false } };

    public static BaseStateChart Effect(VisualEffectDefinition effect, float height = 0) =>
        new PlayVFXStateChart { VisualEffectDefinition = effect, PositionOffset = new Vector3(0, height, 0) };

    /// <summary>Returns the position of bubbles.</summary>
    public static Vector3 TopOf(WorldObjectComponent subject) =>
        new(0, subject.InfoService.ViewGameDesign.GetHighlight(subject.ZoneType).Height, 0);

    /// <summary>Creates the collider for the pointer, which is a box on the ground.</summary>
    public static ColliderDefinitionConfig Box(Vector2 size, float height) => new()
    {
        ColliderDefinitions =
            [new ColliderDefinition(ColliderType.Box, new Vector3(size.X, height, size.Y), new Vector3(0, height / 2, 0))],
    };
}
