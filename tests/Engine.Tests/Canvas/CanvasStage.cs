/*
 * Gives canvas tests a root canvas of known size, helpers that place elements on it and helpers
 * that feed it input. Add and Stretch build the tree below Root, while the pointer and keyboard
 * helpers all end in Send, which handles a single event and then passes a frame. The time step,
 * the default font, the pointer module and the window size are shared statics, so the constructor
 * sets them anew for each test.
 */
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Canvas;

/// <summary>The base class of tests with a canvas of 1000 x 500 pixels and a pointer.</summary>
public abstract class CanvasStage : Stage
{
    private static readonly Font Nunito = new("Nunito", File.ReadAllBytes("Nunito-Bold.ttf"));

    protected CanvasStage()
    {
        Time.FixedDelta = 1 / 30f;
        Fonts.Default = Nunito;
        // A new module keeps a pointer that an earlier test left pressed or hovering out of this
        // one.
        PointerModule.Current = new PointerModule();
        Window.Size = new Vector2(1000, 500);
        Root = new SceneObject("Root", transform: new Rectangle());
        Root.Add<UiCanvas>();
    }

    protected SceneObject Root { get; }

    /// <summary>
    /// With both anchors and the pivot at zero, the offsets are plain distances from the parent's
    /// lower left corner: x 100 and width 200 span 100 to 300.
    /// </summary>
    protected SceneObject Add(string name, float x, float y, float width, float height, SceneObject? parent = null)
    {
        var place = new Rectangle { AnchorMin = Vector2.Zero, AnchorMax = Vector2.Zero, Pivot = Vector2.Zero };
        var subject = new SceneObject(name, parent ?? Root, place);
        place.SetOffsets(new Vector2(x, y), new Vector2(x + width, y + height));
        return subject;
    }

    protected static T Stretch<T>(SceneObject parent, T component) where T : Component
    {
        var place = new Rectangle();
        var subject = new SceneObject(typeof(T).Name, parent, place);
        place.Stretch();
        return subject.Add(component);
    }

    protected static void Press(float x, float y, int pointer = PointerId.LeftMouse) => Do(InputKind.PointerDown, x, y, pointer);

    protected static void Move(float x, float y, int pointer = PointerId.LeftMouse) => Do(InputKind.PointerMove, x, y, pointer);

    protected static void Release(float x, float y, int pointer = PointerId.LeftMouse) => Do(InputKind.PointerUp, x, y, pointer);

    /// <summary>
    /// The press and the release each pass a frame of their own, so a click takes two frames.
    /// </summary>
    protected static void Click(float x, float y, int pointer = PointerId.LeftMouse)
    {
        Press(x, y, pointer);
        Release(x, y, pointer);
    }

    protected static void Type(string text) => Send(new InputEvent { Kind = InputKind.Text, Text = text });

    protected static void Hit(KeyCode key, KeyModifiers modifiers = KeyModifiers.None) =>
        Send(new InputEvent { Kind = InputKind.KeyDown, Key = key, Modifiers = modifiers });

    protected static void Send(InputEvent input)
    {
        // Clearing before and after leaves exactly this event to the Run in between. The frame
        // passes last, so that elements can react to the input before the caller looks.
        InputQueue.Clear();
        InputQueue.Add(input);
        PointerModule.Run();
        InputQueue.Clear();
        PassFrame();
    }

    /// <summary>The player has looked at everything for a second before.</summary>
    private static void Do(InputKind kind, float x, float y, int pointer) =>
        Send(new InputEvent { Kind = kind, Position = new Vector2(x, y), Pointer = pointer, Moment = Time.SinceStart + 1 });
}
