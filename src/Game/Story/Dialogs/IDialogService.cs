namespace Pallmere.Game.Story;

/// <summary>Queues what characters have to say.</summary>
public interface IDialogService : IBaseService;
