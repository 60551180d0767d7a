/*
 * Publishes one floating text at the object's position on entry, then runs TextShownStateChart and
 * takes over its result. The flag that tells the first text from later ones belongs to this
 * instance, so a new instance begins with the default text again.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows a floating text and continues. The first time it shows the default text, and later a random one.</summary>
public sealed class ShowTextBlimpStateChart : BaseStateChart
{
    private bool _defaultTextHasBeenShown;

    public required BaseStateChart TextShownStateChart { get; init; }

    /// <summary>The localisation key of the first text.</summary>
    public required string DefaultText { get; init; }

    public IReadOnlyList<string> RandomText { get; init; } = [];

    /// <summary>The duration of the text in seconds.</summary>
    public float TextFloatingTime { get; init; } = 2;

    public bool DiscardDuplicates { get; init; }

    public SpawnPositions TextSpawnPosition { get; init; } = SpawnPositions.Center;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        init.Entry(ShowText);
        // Has no condition, so the chart also continues when ShowText found no text to show.
        init.Transition().Target(editor.State("TextHasBeenShownState").NestWithResult(TextShownStateChart, success, fail));
    }

    private void ShowText()
    {
        var text = _defaultTextHasBeenShown ? GetRandomLocaText() : DefaultText;
        if (string.IsNullOrEmpty(text))
        {
            CoreLogger.Warning(
                PallmereClientLoggerCategory.PallmereClient_Main, $"An empty string has been detected on Entity '{EntityId}' - name: {SceneObject.Name}");
            // Leaves before the flag is set: while DefaultText is empty, it is tried again on the
            // next entry.
            return;
        }

        MessageHub.Publish(new ShowNotificationTextEvent(
            Loca.GetText(text), TextSpawnPosition, WorldObject.Transform.Position, DiscardDuplicates,
            FloatingTime: TextFloatingTime));
        _defaultTextHasBeenShown = true;
    }

    /// <summary>
    /// The default text stays among the candidates. With 2 random texts there are 3 to pick from,
    /// and with none the default text is repeated.
    /// </summary>
    private string GetRandomLocaText() => Luck.Dice.Pick([.. RandomText, DefaultText]);
}
