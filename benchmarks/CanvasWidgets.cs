/*
 * Times frames of a canvas with a grid of 15 columns, once untouched and once after writing to
 * three labels. Open prepares the offscreen window, the host and the screen content, then builds
 * the cards and collects their labels in _labels, from which Three_texts_change picks. Both
 * benchmarks end in Draw, which runs one frame and waits for its pixels. The run with 0 cards
 * shows what the frame costs without them.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Pallmere.Content.Ui;
using Pallmere.Engine;
using Pallmere.Engine.Canvas;
using Pallmere.Engine.Canvas.Layouts;
using Pallmere.Engine.Canvas.Pictures;
using Pallmere.Engine.Canvas.Typography;
using Pallmere.Engine.Device;
using Pallmere.Engine.Rendering;
using Pallmere.Engine.Scenes;
using Pallmere.Shared.Ui.Styles;
using SDL;

namespace Pallmere.Benchmarks;

/// <summary>How long does a frame of 1280 x 720 take with 300 cards, each with a picture and a text, and does it allocate?</summary>
[MemoryDiagnoser]
public class CanvasWidgets
{
    private readonly List<Label> _labels = [];
    private int _frame;

    [Params(0, 300)]
    public int Widgets { get; set; }

    [GlobalSetup]
    public void Open()
    {
        // SDL reads the driver hints when it starts video and audio, so they must be set before
        // the window and the host open.
        SDL3.SDL_SetHint(SDL3.SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        SDL3.SDL_SetHint(SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        if (!Window.Open("Widgets", 1280, 720, out var error))
            throw new InvalidOperationException(error);
        GameHost.Open();
        ScreenContent.Open();
        var root = new SceneObject("Screen", transform: new Rectangle());
        root.Add<UiCanvas>();
        root.Add(new GridLayout { Columns = 15, Gap = new Vector2(4), Padding = new Insets(4) });
        var icons = Icons.Names.ToArray();
        for (var i = 0; i < Widgets; i++)
            Add(root, icons[i % icons.Length]);
    }

    [GlobalCleanup]
    public void Close() => GameHost.Close();

    [Benchmark]
    public void Still() => Draw();

    [Benchmark]
    public void Three_texts_change()
    {
        // With 300 labels, frame 0 writes to labels 0 to 2, frame 1 to labels 3 to 5, and frame
        // 100 begins again at 0. Without cards, the check of the count keeps the remainder from
        // dividing by zero.
        for (var i = 0; i < 3 && _labels.Count > 0; i++)
            _labels[(_frame * 3 + i) % _labels.Count].Text = _frame % 2 == 0 ? "1h 24m" : "1h 23m";
        _frame++;
        Draw();
    }

    // The software renderer works in its own threads, so a frame is only over when its last pixel has been drawn.
    private static void Draw()
    {
        Frame.Run();
        Gpu.GL.Finish();
    }

    private void Add(SceneObject root, string icon)
    {
        var card = new SceneObject("Widget", root, new Rectangle());
        card.Add(new Panel { Style = StyleSheet.Current.Panels["slot"] });
        card.Add(new LayoutItem { Height = 32 });
        card.Add(new LinearLayout { Padding = new Insets(4), Gap = 4 });
        var picture = new SceneObject("Picture", card, new Rectangle());
        picture.Add(new Image { Sprite = Icons.Find(icon) });
        picture.Add(new LayoutItem { Width = 24, Height = 24 });
        var label = new SceneObject("Text", card, new Rectangle()).Add(new Label { Style = new TextStyle { Size = 13 }, Text = "1h 24m" });
        _labels.Add(label);
    }
}
