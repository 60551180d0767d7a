/*
 * Models a field that goes from empty to growing to ripe and back, with the state chart deciding
 * which calls have an effect. The public methods trigger events or complete the growth, and the
 * actions of the chart change Crops and ShowsSickle, which the test reads.
 */
namespace Pallmere.Core.Tests.StateCharts;

/// <summary>The example of the README in src/Core/StateCharts.</summary>
public sealed class CropFieldTests
{
    private sealed class CropField
    {
        private static readonly IStateChartEvent Sown = StateChartFactory.CreateEvent("sown");
        private static readonly IStateChartEvent Reaped = StateChartFactory.CreateEvent("reaped");

        private readonly IStateChart _chart;
        /// <summary>
        /// Null until the field has been sown once, then the activity of the latest growth.
        /// </summary>
        private IStateChartDoActivity? _growth;

        public CropField()
        {
            _chart = StateChartFactory.Create(SetupStateChart);
            _chart.Start();
        }

        public int Crops { get; private set; }
        public bool ShowsSickle { get; private set; }

        public void Sow() => _chart.Trigger(Sown);
        public void Reap() => _chart.Trigger(Reaped);
        public void FinishGrowing() => _growth?.Complete();

        private void SetupStateChart(IStateChartEditor editor)
        {
            var initial = editor.Initial();
            var empty = editor.State("Empty");
            var growing = editor.State("Growing");
            var ripe = editor.State("Ripe");

            initial.Transition().Target(empty);

            empty.Event(Sown).Target(growing);

            growing.Do(activity => _growth = activity);
            growing.Transition().Target(ripe);

            ripe.Entry(() => ShowsSickle = true);
            ripe.Event(Reaped).Effect(() => Crops += 2).Target(empty);
            ripe.Exit(() => ShowsSickle = false);
        }
    }

    [Fact]
    public void Only_a_ripe_field_can_be_reaped()
    {
        var field = new CropField();
        // Reaping is tried while the field is empty and again while it grows. Neither state
        // listens to the event, so it is dropped.
        field.Reap();
        field.Sow();
        field.Reap();
        Assert.Equal(0, field.Crops);

        field.FinishGrowing();
        Assert.True(field.ShowsSickle);
        field.Reap();
        Assert.Equal((2, false), (field.Crops, field.ShowsSickle));
    }
}
