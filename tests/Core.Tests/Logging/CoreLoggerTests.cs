namespace Pallmere.Core.Tests.Logging;

[Collection(LogRecorder.Tests)]
public sealed class CoreLoggerTests
{
    [Fact]
    public void Errors_reach_the_handler_with_tag_and_context()
    {
        using var log = new LogRecorder();
        var problem = new InvalidOperationException();

        CoreLogger.Error("untagged");
        CoreLogger.ErrorFormat(DayOfWeek.Monday, this, "{0} of {1}", 1, 2);
        CoreLogger.Exception(DayOfWeek.Friday, problem);

        Assert.Equal(
            [
                (CoreLogger.LoggerCoreLogger.CoreLogger_General, "untagged", null),
                (DayOfWeek.Monday, "1 of 2", this),
                (DayOfWeek.Friday, problem, null),
            ],
            log.Lines);
    }

    [Fact]
    public void A_class_of_handlers_is_registered_once_for_each_level()
    {
        using var log = new LogRecorder();

        Assert.False(CoreLogger.AddHandler(new LogRecorder()));
        CoreLogger.Error("once");
        Assert.Single(log.Lines);

        Assert.True(CoreLogger.RemoveHandler(typeof(LogRecorder)));
        CoreLogger.Error("nobody listens");
        Assert.Single(log.Lines);
        Assert.False(CoreLogger.RemoveHandler(typeof(LogRecorder)));
        Assert.True(CoreLogger.HasHandler<LogRecorder>());
    }
}
