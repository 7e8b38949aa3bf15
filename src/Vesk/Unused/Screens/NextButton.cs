
namespace Vesk;

/// <summary>Leads to another screen.</summary>
public sealed class NextButton : SimplePressButton
{
    /// <summary>None if empty.</summary>
    public string NextSceneName { get; set; } = "";

    /// <summary>Closes all other screens first.</summary>
    public bool IsChangeScene { get; set; }

    /// <summary>Comes before the other screen.</summary>
    public Action? OnButtonClick { get; set; }

    protected override void Start() => OnReactionComplete += _ => GoOn();

    void GoOn()
    {
        OnButtonClick?.Invoke();
        if (NextSceneName.Length == 0) return;
        if (IsChangeScene) CameraManager.Instance?.ActivationAll(true);
        KilnSceneManager.Instance.LoadScene(NextSceneName, isAdditive: !IsChangeScene);
    }
}
