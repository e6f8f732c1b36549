package net.pellwyn.zumora;

import com.parse.ParseException;
import java.util.ArrayDeque;
import java.util.ArrayList;
import java.util.Deque;
import java.util.HashMap;
import java.util.List;
import java.util.Map;
import java.util.concurrent.Executor;
import java.util.concurrent.ExecutorService;
import java.util.concurrent.LinkedBlockingQueue;
import java.util.concurrent.ThreadPoolExecutor;
import java.util.concurrent.TimeUnit;

// The one thread on which the services answer the game, in the order in which they were asked and
// never inside the call that asks. A test can plan here how the next answer goes wrong.
final class Answers implements Executor {
    interface Work<T> {
        T run() throws ParseException;
    }

    // The error is null when the work succeeded, the result when it failed.
    interface Reply<T> {
        void give(T result, ParseException error);
    }

    // How an answer goes: whether the work is done at all, what error is told instead of its
    // result, and how often the game hears of it.
    private record Plan(boolean works, ParseException error, int times, boolean late) {
        static final Plan GOOD = new Plan(true, null, 1, false);

        // "late", "twice", "silent" or "error 100 some text"; with "done " before it the work is
        // done although the answer says nothing of it.
        static Plan of(String text) {
            boolean done = text.startsWith("done ");
            String[] words = (done ? text.substring(5) : text).split(" ", 3);
            return switch (words[0]) {
                case "late" -> new Plan(true, null, 1, true);
                case "twice" -> new Plan(true, null, 2, false);
                case "silent" -> new Plan(done, null, 0, false);
                case "error" -> new Plan(done, new ParseException(Integer.parseInt(words[1]),
                    words.length > 2 ? words[2] : ""), 1, false);
                default -> throw new IllegalArgumentException("No plan: " + text);
            };
        }
    }

    // Refused work has ended, too: nobody is to wait for it.
    private final ExecutorService thread = new ThreadPoolExecutor(1, 1, 0, TimeUnit.SECONDS,
        new LinkedBlockingQueue<>(), Answers::newThread, (refused, stopped) -> ended());
    private final Map<String, Deque<Plan>> plans = new HashMap<>();
    private final List<Runnable> late = new ArrayList<>();
    private int open; // work that hasn't ended

    // Does the work and tells the game, on the thread of answers.
    <T> void ask(String call, Work<T> work, Reply<T> reply) {
        Plan plan = nextPlan(call);
        execute(() -> {
            T result = null;
            ParseException error = null;
            try {
                if (plan.works)
                    result = work.run();
            } catch (ParseException e) {
                error = e;
            } catch (RuntimeException | Error e) {
                // Also when the memory was full or a list too deep: the game waits for its answer.
                e.printStackTrace();
                error = new ParseException(ParseException.INTERNAL, String.valueOf(e.getMessage()));
            }
            T told = plan.error == null ? result : null;
            ParseException toldError = plan.error == null ? error : plan.error;
            Runnable answer = () -> reply.give(told, toldError);
            for (int i = 0; i < plan.times; i++)
                if (plan.late)
                    hold(answer);
                else
                    answer.run();
        });
    }

    @Override
    public void execute(Runnable work) {
        synchronized (this) {
            open++;
        }
        thread.execute(() -> {
            try {
                work.run();
            } finally {
                ended();
            }
        });
    }

    // The next answer of that call goes by the plan; several plans are taken in order.
    synchronized void plan(String call, String plan) {
        plans.computeIfAbsent(call, name -> new ArrayDeque<>()).add(Plan.of(plan));
    }

    // The late answers arrive.
    void release() {
        List<Runnable> released;
        synchronized (this) {
            released = List.copyOf(late);
            late.clear();
        }
        released.forEach(this::execute);
    }

    // Returns once everything asked for so far has been answered, the late answers apart.
    synchronized void settle() throws InterruptedException {
        while (open > 0)
            wait();
    }

    // What was asked for before is still done; what comes later isn't. False when some of it isn't
    // done yet after a long wait.
    boolean stop() throws InterruptedException {
        thread.shutdown();
        return thread.awaitTermination(10, TimeUnit.SECONDS);
    }

    private static Thread newThread(Runnable work) {
        Thread thread = new Thread(work, "answers");
        thread.setDaemon(true);
        return thread;
    }

    private synchronized void hold(Runnable answer) {
        late.add(answer);
    }

    private synchronized void ended() {
        open--;
        notifyAll();
    }

    private synchronized Plan nextPlan(String call) {
        Deque<Plan> planned = plans.get(call);
        return planned == null || planned.isEmpty() ? Plan.GOOD : planned.remove();
    }
}
