namespace Pallmere.Game.Story;

/// <summary>Lets a remark float up, and goes on. The first time it is the default one, then any.</summary>
public sealed class ShowTextBlimpStateChart : BaseStateChart
{
    private bool _defaultTextHasBeenShown;

    public required BaseStateChart TextShownStateChart { get; init; }

    /// <summary>A key of the language files, as are the others.</summary>
    public required string DefaultText { get; init; }

    public IReadOnlyList<string> RandomText { get; init; } = [];

    /// <summary>Seconds.</summary>
    public float TextFloatingTime { get; init; } = 2;

    public bool DiscardDuplicates { get; init; }

    public SpawnPositions TextSpawnPosition { get; init; } = SpawnPositions.Center;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        init.Entry(ShowText);
        init.Transition().Target(editor.State("TextHasBeenShownState").NestWithResult(TextShownStateChart, success, fail));
    }

    private void ShowText()
    {
        var text = _defaultTextHasBeenShown ? GetRandomLocaText() : DefaultText;
        if (string.IsNullOrEmpty(text))
        {
            CoreLogger.Warning(
                PallmereClientLoggerCategory.PallmereClient_Main, $"An empty string has been detected on Entity '{EntityId}' - name: {SceneObject.Name}");
            return;
        }

        MessageHub.Publish(new ShowNotificationTextEvent(
            Loca.GetText(text), TextSpawnPosition, WorldObject.Transform.Position, DiscardDuplicates,
            FloatingTime: TextFloatingTime));
        _defaultTextHasBeenShown = true;
    }

    private string GetRandomLocaText() => Luck.Dice.Pick([.. RandomText, DefaultText]);
}
