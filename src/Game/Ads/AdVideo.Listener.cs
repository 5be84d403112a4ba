using System.Collections.Concurrent;
using System.Runtime.CompilerServices;

public partial class AdVideo
{
    /// <summary>Accepts the ad network's calls on any thread, and runs them on the main one after the frame's other work.</summary>
    sealed class RewardedVideoListener : IAdListener, IUpdateObject
    {
        readonly AdVideo m_AdVideo;
        readonly ConcurrentQueue<Action> m_Callbacks = new();

        public RewardedVideoListener(AdVideo video)
        {
            m_AdVideo = video;
            App.UpdateManager.RegisterUpdate(this);
        }

        /// <summary>Runs the calls that have come from the ad network. Calls that arrive meanwhile wait for the next frame.</summary>
        public void Update()
        {
            if (!m_Callbacks.IsEmpty) LogUtil.Instance?.Log(m_AdVideo, "callbacks on thread", Environment.CurrentManagedThreadId);
            for (int left = m_Callbacks.Count; left > 0 && m_Callbacks.TryDequeue(out var callback); left--)
            {
                try { callback(); }
                catch (Exception e) { LogUtil.Error(m_AdVideo, "ad callback:", e.ToString()); }
            }
        }

        public void Reset() { }

        public void Loaded(string unitId) => Take(unitId, () =>
        {
            m_AdVideo.LoadingFinished();
            m_AdVideo.adReadyDelegate?.Invoke(true);
            m_AdVideo.Report("sdk_load", ("unitId", unitId));
        });

        public void LoadFailed(string unitId, string code, string message) => Take(unitId, () =>
        {
            m_AdVideo.LoadingFinished();
            if (code is "2005" or "2007") m_AdVideo.DelayLoadVideo(5);
            else if (code == "2008") m_AdVideo.DelayLoadVideo(10);
            m_AdVideo.Report("sdk_load_error", ("unitId", unitId), ("code", code), ("message", message));
        });

        public void PlayStarted(string unitId, AdInfo info) => Tell("sdk_play_start", unitId, info);

        public void PlayEnded(string unitId, AdInfo info)
        {
            Tell("sdk_play_end", unitId, info);
            m_Callbacks.Enqueue(() => m_AdVideo.LoadRewardVideo(newLoad: true));
        }

        public void PlayFailed(string unitId, string code, string message) => Take(unitId, () =>
        {
            m_AdVideo.InvokePlayCallback(false, false, code + ":" + message, -1);
            ReportEnd("0", "-1");
            m_AdVideo.Report("sdk_play_error", ("unitId", unitId), ("code", code), ("message", message));
            m_AdVideo.LoadRewardVideo(newLoad: true);
        });

        public void Closed(string unitId, bool isReward, AdInfo info) => Take(unitId, () =>
        {
            if (isReward) m_AdVideo.InvokePlayCallback(true, true, info.RewardName, info.RewardNumber);
            else m_AdVideo.InvokePlayCallback(true, false, "error", -1);
            ReportEnd(isReward ? "1" : "0", isReward ? "0" : "2");
            m_AdVideo.Report("sdk_close", info, ("unitId", unitId), ("isReward", isReward ? "True" : "False"));
            m_AdVideo.LoadRewardVideo(newLoad: true);   // needed if the player left the film early; otherwise the next one is already loading
        });

        public void Clicked(string unitId, AdInfo info) => Tell("sdk_click", unitId, info);

        public void Rewarded(string unitId, AdInfo info) => Tell("sdk_reward", unitId, info);

        void Tell(string action, string unitId, AdInfo info, [CallerMemberName] string what = "") =>
            Take(unitId, () => m_AdVideo.Report(action, info, ("unitId", unitId)), what);

        void Take(string unitId, Action callback, [CallerMemberName] string what = "")
        {
            LogUtil.Instance?.Log(m_AdVideo, what, unitId);
            m_Callbacks.Enqueue(callback);
        }
    }
}
